// Runs the same tests with the behaviour of an Android phone.
import './loggerSetUp.test';
