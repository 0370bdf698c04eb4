// The same test on an Android phone.
import './loggerSetUp.test';
