/**
 * Translated names of regions, if they differ from the English ones. Countries are missing, because `Intl` knows
 * their names.
 */
const translations: Record<string, string> = {
  ca: `New South Wales=Nova Gal·les del Sud; South Australia=Austràlia Meridional; Western Australia=Austràlia Occidental;
    Tasmania=Tasmània; Northern Territory=Territori del Nord; Australian Capital Territory=Territori de la Capital Australiana;
    Beijing=Pequín; Bavaria=Baviera; Munich=Munic; Berlin=Berlín; Hesse=Hessen; Lower Saxony=Baixa Saxònia; Hanover=Hannover;
    North Rhine-Westphalia=Rin del Nord-Westfàlia; Cologne=Colònia; Saxony=Saxònia; Catalonia=Catalunya; Valencia=València;
    Galicia=Galícia; Brittany=Bretanya; Île-de-France=Illa de França; Occitania=Occitània;
    Provence-Alpes-Côte d'Azur=Provença-Alps-Costa Blava; England=Anglaterra; Northern Ireland=Irlanda del Nord;
    Scotland=Escòcia; Wales=Gal·les; Lazio=Laci; Rome=Roma; Lombardy=Llombardia; Milan=Milà; Apulia=Pulla; Sicily=Sicília;
    Palermo=Palerm; Catania=Catània; Veneto=Vèneto; Venice=Venècia; Tokyo=Tòquio; Friesland=Frísia;
    North Holland=Holanda Septentrional; South Holland=Holanda Meridional; Greater Poland=Gran Polònia;
    Lesser Poland=Petita Polònia; Masovia=Masòvia; Pomerania=Pomerània; Lisbon=Lisboa; California=Califòrnia;
    New York=Nova York`,
  cs: `New South Wales=Nový Jižní Wales; South Australia=Jižní Austrálie; Western Australia=Západní Austrálie;
    Tasmania=Tasmánie; Northern Territory=Severní teritorium; Beijing=Peking; Shanghai=Šanghaj;
    Baden-Württemberg=Bádensko-Württembersko; Bavaria=Bavorsko; Munich=Mnichov; Nuremberg=Norimberk; Berlin=Berlín;
    Hesse=Hesensko; Lower Saxony=Dolní Sasko; Hanover=Hannover; North Rhine-Westphalia=Severní Porýní-Vestfálsko;
    Cologne=Kolín nad Rýnem; Saxony=Sasko; Dresden=Drážďany; Leipzig=Lipsko; Andalusia=Andalusie; Catalonia=Katalánsko;
    Valencia=Valencie; Galicia=Galicie; Brittany=Bretaň; Occitania=Okcitánie; England=Anglie; Northern Ireland=Severní Irsko;
    Scotland=Skotsko; Rome=Řím; Lombardy=Lombardie; Milan=Milán; Apulia=Apulie; Sicily=Sicílie; Veneto=Benátsko;
    Venice=Benátky; Hokkaido=Hokkaidó; Tokyo=Tokio; Osaka=Ósaka; Friesland=Frísko; North Holland=Severní Holandsko;
    South Holland=Jižní Holandsko; Greater Poland=Velkopolsko; Lesser Poland=Malopolsko; Masovia=Mazovsko;
    Pomerania=Pomořansko; Lisbon=Lisabon; California=Kalifornie`,
  de: `New South Wales=Neusüdwales; South Australia=Südaustralien; Western Australia=Westaustralien; Tasmania=Tasmanien;
    Beijing=Peking; Bavaria=Bayern; Munich=München; Nuremberg=Nürnberg; Hesse=Hessen; Lower Saxony=Niedersachsen;
    Hanover=Hannover; North Rhine-Westphalia=Nordrhein-Westfalen; Cologne=Köln; Saxony=Sachsen; Andalusia=Andalusien;
    Catalonia=Katalonien; Galicia=Galicien; Brittany=Bretagne; Occitania=Okzitanien; Northern Ireland=Nordirland;
    Scotland=Schottland; Lazio=Latium; Rome=Rom; Lombardy=Lombardei; Milan=Mailand; Apulia=Apulien; Sicily=Sizilien;
    Veneto=Venetien; Venice=Venedig; Tokyo=Tokio; North Holland=Nordholland; South Holland=Südholland;
    Greater Poland=Großpolen; Lesser Poland=Kleinpolen; Masovia=Masowien; Pomerania=Pommern; Lisbon=Lissabon;
    California=Kalifornien`,
  el: `New South Wales=Νέα Νότια Ουαλία; Victoria=Βικτώρια; Queensland=Κουίνσλαντ; South Australia=Νότια Αυστραλία;
    Western Australia=Δυτική Αυστραλία; Tasmania=Τασμανία; Northern Territory=Βόρεια Επικράτεια; São Paulo=Σάο Πάολο;
    Minas Gerais=Μίνας Ζεράις; Bahia=Μπαΐα; Ceará=Σεαρά; Beijing=Πεκίνο; Shanghai=Σαγκάη; Sichuan=Σιτσουάν;
    Shenzhen=Σεντζέν; Baden-Württemberg=Βάδη-Βυρτεμβέργη; Stuttgart=Στουτγάρδη; Freiburg=Φράιμπουργκ; Bavaria=Βαυαρία;
    Munich=Μόναχο; Nuremberg=Νυρεμβέργη; Berlin=Βερολίνο; Hamburg=Αμβούργο; Hesse=Έσση; Frankfurt=Φρανκφούρτη; Kassel=Κάσελ;
    Lower Saxony=Κάτω Σαξονία; Hanover=Ανόβερο; Oldenburg=Όλντενμπουργκ; North Rhine-Westphalia=Βόρεια Ρηνανία-Βεστφαλία;
    Cologne=Κολωνία; Münster=Μίνστερ; Saxony=Σαξονία; Dresden=Δρέσδη; Leipzig=Λειψία; Andalusia=Ανδαλουσία;
    Catalonia=Καταλονία; Madrid=Μαδρίτη; Valencia=Βαλένθια; Galicia=Γαλικία; Brittany=Βρετάνη; Île-de-France=Ιλ-ντε-Φρανς;
    Occitania=Οξιτανία; Provence-Alpes-Côte d'Azur=Προβηγκία-Άλπεις-Κυανή Ακτή; England=Αγγλία;
    Northern Ireland=Βόρεια Ιρλανδία; Scotland=Σκωτία; Wales=Ουαλία; Lazio=Λάτιο; Rome=Ρώμη; Latina=Λατίνα;
    Lombardy=Λομβαρδία; Milan=Μιλάνο; Brescia=Μπρέσια; Apulia=Απουλία; Bari=Μπάρι; Lecce=Λέτσε; Sicily=Σικελία;
    Palermo=Παλέρμο; Catania=Κατάνια; Veneto=Βένετο; Venice=Βενετία; Verona=Βερόνα; Hokkaido=Χοκάιντο; Tokyo=Τόκιο;
    Osaka=Οσάκα; Fukuoka=Φουκουόκα; Friesland=Φρισλανδία; Gelderland=Χέλντερλαντ; North Holland=Βόρεια Ολλανδία;
    South Holland=Νότια Ολλανδία; Utrecht=Ουτρέχτη; Greater Poland=Μεγάλη Πολωνία; Lesser Poland=Μικρή Πολωνία;
    Masovia=Μαζοβία; Pomerania=Πομερανία; Algarve=Αλγκάρβε; Lisbon=Λισαβόνα; Porto=Πόρτο; Arizona=Αριζόνα;
    California=Καλιφόρνια; Colorado=Κολοράντο; Florida=Φλόριντα; New York=Νέα Υόρκη; Texas=Τέξας; Washington=Ουάσινγκτον`,
  es: `New South Wales=Nueva Gales del Sur; South Australia=Australia Meridional; Western Australia=Australia Occidental;
    Northern Territory=Territorio del Norte; Australian Capital Territory=Territorio de la Capital Australiana;
    Beijing=Pekín; Shanghai=Shanghái; Baden-Württemberg=Baden-Wurtemberg; Bavaria=Baviera; Munich=Múnich;
    Nuremberg=Núremberg; Berlin=Berlín; Hamburg=Hamburgo; Frankfurt=Fráncfort; Lower Saxony=Baja Sajonia; Hanover=Hannover;
    North Rhine-Westphalia=Renania del Norte-Westfalia; Cologne=Colonia; Saxony=Sajonia; Dresden=Dresde;
    Andalusia=Andalucía; Catalonia=Cataluña; Brittany=Bretaña; Île-de-France=Isla de Francia;
    Provence-Alpes-Côte d'Azur=Provenza-Alpes-Costa Azul; England=Inglaterra; Northern Ireland=Irlanda del Norte;
    Scotland=Escocia; Wales=Gales; Lazio=Lacio; Rome=Roma; Lombardy=Lombardía; Milan=Milán; Sicily=Sicilia; Veneto=Véneto;
    Venice=Venecia; Tokyo=Tokio; Friesland=Frisia; Gelderland=Güeldres; North Holland=Holanda Septentrional;
    South Holland=Holanda Meridional; Greater Poland=Gran Polonia; Lesser Poland=Pequeña Polonia; Masovia=Mazovia;
    Lisbon=Lisboa; Porto=Oporto; New York=Nueva York`,
  fr: `New South Wales=Nouvelle-Galles du Sud; South Australia=Australie-Méridionale; Western Australia=Australie-Occidentale;
    Tasmania=Tasmanie; Northern Territory=Territoire du Nord;
    Australian Capital Territory=Territoire de la capitale australienne; Beijing=Pékin; Baden-Württemberg=Bade-Wurtemberg;
    Freiburg=Fribourg-en-Brisgau; Bavaria=Bavière; Hamburg=Hambourg; Frankfurt=Francfort; Lower Saxony=Basse-Saxe;
    Hanover=Hanovre; North Rhine-Westphalia=Rhénanie-du-Nord-Westphalie; Saxony=Saxe; Dresden=Dresde; Andalusia=Andalousie;
    Catalonia=Catalogne; Valencia=Valence; Galicia=Galice; Brittany=Bretagne; Occitania=Occitanie; England=Angleterre;
    Northern Ireland=Irlande du Nord; Scotland=Écosse; Wales=Pays de Galles; Lazio=Latium; Lombardy=Lombardie;
    Apulia=Pouilles; Sicily=Sicile; Palermo=Palerme; Catania=Catane; Veneto=Vénétie; Venice=Venise; Verona=Vérone;
    Friesland=Frise; Gelderland=Gueldre; North Holland=Hollande-Septentrionale; South Holland=Hollande-Méridionale;
    Greater Poland=Grande-Pologne; Lesser Poland=Petite-Pologne; Masovia=Mazovie; Pomerania=Poméranie; Lisbon=Lisbonne;
    California=Californie; Florida=Floride`,
  it: `New South Wales=Nuovo Galles del Sud; South Australia=Australia Meridionale; Western Australia=Australia Occidentale;
    Northern Territory=Territorio del Nord; Australian Capital Territory=Territorio della Capitale Australiana;
    Beijing=Pechino; Stuttgart=Stoccarda; Freiburg=Friburgo; Bavaria=Baviera; Munich=Monaco di Baviera;
    Nuremberg=Norimberga; Berlin=Berlino; Hamburg=Amburgo; Hesse=Assia; Frankfurt=Francoforte; Lower Saxony=Bassa Sassonia;
    Hanover=Hannover; North Rhine-Westphalia=Renania Settentrionale-Vestfalia; Cologne=Colonia; Saxony=Sassonia;
    Dresden=Dresda; Leipzig=Lipsia; Catalonia=Catalogna; Galicia=Galizia; Brittany=Bretagna;
    Provence-Alpes-Côte d'Azur=Provenza-Alpi-Costa Azzurra; England=Inghilterra; Northern Ireland=Irlanda del Nord;
    Scotland=Scozia; Wales=Galles; Rome=Roma; Lombardy=Lombardia; Milan=Milano; Apulia=Puglia; Sicily=Sicilia;
    Venice=Venezia; Friesland=Frisia; Gelderland=Gheldria; North Holland=Olanda Settentrionale;
    South Holland=Olanda Meridionale; Greater Poland=Grande Polonia; Lesser Poland=Piccola Polonia; Lisbon=Lisbona`,
  ja: `New South Wales=ニューサウスウェールズ州; Victoria=ビクトリア州; Queensland=クイーンズランド州; South Australia=南オーストラリア州;
    Western Australia=西オーストラリア州; Tasmania=タスマニア州; Northern Territory=ノーザンテリトリー;
    Australian Capital Territory=オーストラリア首都特別地域; São Paulo=サンパウロ州; Minas Gerais=ミナスジェライス州; Bahia=バイーア州;
    Ceará=セアラー州; Zhejiang=浙江省; Hangzhou=杭州市; Xihu=西湖区; Binjiang=浜江区; Yuhang=余杭区; Ningbo=寧波市; Haishu=海曙区;
    Yinzhou=鄞州区; Jiangsu=江蘇省; Nanjing=南京市; Xuanwu=玄武区; Jiangning=江寧区; Suzhou=蘇州市; Gusu=姑蘇区; Wuzhong=呉中区;
    Guangdong=広東省; Guangzhou=広州市; Tianhe=天河区; Panyu=番禺区; Shenzhen=深圳市; Nanshan=南山区; Futian=福田区; Beijing=北京市;
    Chaoyang=朝陽区; Haidian=海淀区; Shanghai=上海市; Pudong=浦東新区; Minhang=閔行区; Sichuan=四川省; Chengdu=成都市; Wuhou=武侯区;
    Jinjiang=錦江区; Baden-Württemberg=バーデン＝ヴュルテンベルク州; Stuttgart=シュトゥットガルト; Freiburg=フライブルク;
    Bavaria=バイエルン州; Munich=ミュンヘン; Nuremberg=ニュルンベルク; Berlin=ベルリン; Hamburg=ハンブルク; Hesse=ヘッセン州;
    Frankfurt=フランクフルト; Kassel=カッセル; Lower Saxony=ニーダーザクセン州; Hanover=ハノーファー; Oldenburg=オルデンブルク;
    North Rhine-Westphalia=ノルトライン＝ヴェストファーレン州; Cologne=ケルン; Münster=ミュンスター; Saxony=ザクセン州;
    Dresden=ドレスデン; Leipzig=ライプツィヒ; Andalusia=アンダルシア州; Catalonia=カタルーニャ州; Madrid=マドリード; Valencia=バレンシア;
    Galicia=ガリシア州; Brittany=ブルターニュ; Île-de-France=イル＝ド＝フランス; Occitania=オクシタニー;
    Provence-Alpes-Côte d'Azur=プロヴァンス＝アルプ＝コート・ダジュール; England=イングランド; Northern Ireland=北アイルランド;
    Scotland=スコットランド; Wales=ウェールズ; Lazio=ラツィオ州; Rome=ローマ; Latina=ラティーナ; Lombardy=ロンバルディア州; Milan=ミラノ;
    Brescia=ブレシア; Apulia=プッリャ州; Bari=バーリ; Lecce=レッチェ; Sicily=シチリア州; Palermo=パレルモ; Catania=カターニア;
    Veneto=ヴェネト州; Venice=ヴェネツィア; Verona=ヴェローナ; Hokkaido=北海道; Tokyo=東京都; Osaka=大阪府; Fukuoka=福岡県;
    Friesland=フリースラント州; Gelderland=ヘルダーラント州; North Holland=北ホラント州; South Holland=南ホラント州; Utrecht=ユトレヒト州;
    Greater Poland=ヴィエルコポルスカ県; Lesser Poland=マウォポルスカ県; Masovia=マゾフシェ県; Pomerania=ポモージェ県;
    Algarve=アルガルヴェ; Lisbon=リスボン; Porto=ポルト; Arizona=アリゾナ州; California=カリフォルニア州; Colorado=コロラド州;
    Florida=フロリダ州; New York=ニューヨーク州; Texas=テキサス州; Washington=ワシントン州`,
  ko: `New South Wales=뉴사우스웨일스; Victoria=빅토리아; Queensland=퀸즐랜드; South Australia=사우스오스트레일리아;
    Western Australia=웨스턴오스트레일리아; Tasmania=태즈메이니아; Northern Territory=노던 준주;
    Australian Capital Territory=오스트레일리아 수도 준주; São Paulo=상파울루; Minas Gerais=미나스제라이스; Bahia=바이아;
    Ceará=세아라; Zhejiang=저장성; Hangzhou=항저우시; Xihu=시후구; Binjiang=빈장구; Yuhang=위항구; Ningbo=닝보시; Haishu=하이수구;
    Yinzhou=인저우구; Jiangsu=장쑤성; Nanjing=난징시; Xuanwu=쉬안우구; Jiangning=장닝구; Suzhou=쑤저우시; Gusu=구쑤구; Wuzhong=우중구;
    Guangdong=광둥성; Guangzhou=광저우시; Tianhe=톈허구; Panyu=판위구; Shenzhen=선전시; Nanshan=난산구; Futian=푸톈구; Beijing=베이징시;
    Chaoyang=차오양구; Haidian=하이뎬구; Shanghai=상하이시; Pudong=푸둥신구; Minhang=민항구; Sichuan=쓰촨성; Chengdu=청두시;
    Wuhou=우허우구; Jinjiang=진장구; Baden-Württemberg=바덴뷔르템베르크; Stuttgart=슈투트가르트; Freiburg=프라이부르크;
    Bavaria=바이에른; Munich=뮌헨; Nuremberg=뉘른베르크; Berlin=베를린; Hamburg=함부르크; Hesse=헤센; Frankfurt=프랑크푸르트;
    Kassel=카셀; Lower Saxony=니더작센; Hanover=하노버; Oldenburg=올덴부르크; North Rhine-Westphalia=노르트라인베스트팔렌;
    Cologne=쾰른; Münster=뮌스터; Saxony=작센; Dresden=드레스덴; Leipzig=라이프치히; Andalusia=안달루시아; Catalonia=카탈루냐;
    Madrid=마드리드; Valencia=발렌시아; Galicia=갈리시아; Brittany=브르타뉴; Île-de-France=일드프랑스; Occitania=옥시타니;
    Provence-Alpes-Côte d'Azur=프로방스알프코트다쥐르; England=잉글랜드; Northern Ireland=북아일랜드; Scotland=스코틀랜드; Wales=웨일스;
    Lazio=라치오; Rome=로마; Latina=라티나; Lombardy=롬바르디아; Milan=밀라노; Brescia=브레시아; Apulia=풀리아; Bari=바리; Lecce=레체;
    Sicily=시칠리아; Palermo=팔레르모; Catania=카타니아; Veneto=베네토; Venice=베네치아; Verona=베로나; Hokkaido=홋카이도; Tokyo=도쿄;
    Osaka=오사카; Fukuoka=후쿠오카; Friesland=프리슬란트; Gelderland=헬데를란트; North Holland=노르트홀란트; South Holland=자위트홀란트;
    Utrecht=위트레흐트; Greater Poland=비엘코폴스카; Lesser Poland=마워폴스카; Masovia=마조프셰; Pomerania=포모제; Algarve=알가르브;
    Lisbon=리스본; Porto=포르투; Arizona=애리조나; California=캘리포니아; Colorado=콜로라도; Florida=플로리다; New York=뉴욕;
    Texas=텍사스; Washington=워싱턴`,
  nl: `New South Wales=Nieuw-Zuid-Wales; South Australia=Zuid-Australië; Western Australia=West-Australië; Tasmania=Tasmanië;
    Northern Territory=Noordelijk Territorium; Beijing=Peking; Bavaria=Beieren; Munich=München; Nuremberg=Neurenberg;
    Berlin=Berlijn; Hesse=Hessen; Lower Saxony=Nedersaksen; Hanover=Hannover; North Rhine-Westphalia=Noordrijn-Westfalen;
    Cologne=Keulen; Saxony=Saksen; Andalusia=Andalusië; Catalonia=Catalonië; Galicia=Galicië; Brittany=Bretagne;
    Occitania=Occitanië; England=Engeland; Northern Ireland=Noord-Ierland; Scotland=Schotland; Lombardy=Lombardije;
    Milan=Milaan; Apulia=Apulië; Sicily=Sicilië; Venice=Venetië; Tokyo=Tokio; North Holland=Noord-Holland;
    South Holland=Zuid-Holland; Greater Poland=Groot-Polen; Lesser Poland=Klein-Polen; Masovia=Mazovië;
    Pomerania=Pommeren; Lisbon=Lissabon; California=Californië`,
  pl: `New South Wales=Nowa Południowa Walia; Victoria=Wiktoria; South Australia=Australia Południowa;
    Western Australia=Australia Zachodnia; Northern Territory=Terytorium Północne;
    Australian Capital Territory=Australijskie Terytorium Stołeczne; Beijing=Pekin; Shanghai=Szanghaj;
    Baden-Württemberg=Badenia-Wirtembergia; Freiburg=Fryburg; Bavaria=Bawaria; Munich=Monachium; Nuremberg=Norymberga;
    Hesse=Hesja; Lower Saxony=Dolna Saksonia; Hanover=Hanower; North Rhine-Westphalia=Nadrenia Północna-Westfalia;
    Cologne=Kolonia; Saxony=Saksonia; Dresden=Drezno; Leipzig=Lipsk; Andalusia=Andaluzja; Catalonia=Katalonia; Madrid=Madryt;
    Valencia=Walencja; Galicia=Galicja; Brittany=Bretania; Occitania=Oksytania;
    Provence-Alpes-Côte d'Azur=Prowansja-Alpy-Lazurowe Wybrzeże; England=Anglia; Northern Ireland=Irlandia Północna;
    Scotland=Szkocja; Wales=Walia; Lazio=Lacjum; Rome=Rzym; Lombardy=Lombardia; Milan=Mediolan; Sicily=Sycylia;
    Veneto=Wenecja Euganejska; Venice=Wenecja; Verona=Werona; Tokyo=Tokio; Friesland=Fryzja; Gelderland=Geldria;
    North Holland=Holandia Północna; South Holland=Holandia Południowa; Greater Poland=Wielkopolska;
    Lesser Poland=Małopolska; Masovia=Mazowsze; Pomerania=Pomorze; Lisbon=Lizbona; California=Kalifornia; Colorado=Kolorado;
    Florida=Floryda; New York=Nowy Jork; Texas=Teksas; Washington=Waszyngton`,
  pt: `New South Wales=Nova Gales do Sul; South Australia=Austrália Meridional; Western Australia=Austrália Ocidental;
    Tasmania=Tasmânia; Northern Territory=Território do Norte; Australian Capital Territory=Território da Capital Australiana;
    Beijing=Pequim; Shanghai=Xangai; Bavaria=Baviera; Munich=Munique; Berlin=Berlim; Hamburg=Hamburgo;
    Lower Saxony=Baixa Saxônia; North Rhine-Westphalia=Renânia do Norte-Vestfália; Cologne=Colônia; Saxony=Saxônia;
    Andalusia=Andaluzia; Catalonia=Catalunha; Madrid=Madri; Valencia=Valência; Galicia=Galiza; Brittany=Bretanha;
    Île-de-France=Ilha de França; Occitania=Occitânia; Provence-Alpes-Côte d'Azur=Provença-Alpes-Costa Azul;
    England=Inglaterra; Northern Ireland=Irlanda do Norte; Scotland=Escócia; Wales=País de Gales; Lazio=Lácio; Rome=Roma;
    Lombardy=Lombardia; Milan=Milão; Apulia=Apúlia; Sicily=Sicília; Catania=Catânia; Veneto=Vêneto; Venice=Veneza;
    Tokyo=Tóquio; Friesland=Frísia; North Holland=Holanda do Norte; South Holland=Holanda do Sul;
    Greater Poland=Grande Polônia; Lesser Poland=Pequena Polônia; Masovia=Mazóvia; Pomerania=Pomerânia; Lisbon=Lisboa;
    California=Califórnia; Florida=Flórida; New York=Nova York`,
  sl: `New South Wales=Novi Južni Wales; South Australia=Južna Avstralija; Western Australia=Zahodna Avstralija;
    Tasmania=Tasmanija; Northern Territory=Severni teritorij; Beijing=Peking; Shanghai=Šanghaj; Bavaria=Bavarska;
    Munich=München; Nuremberg=Nürnberg; Hesse=Hessen; Lower Saxony=Spodnja Saška; Hanover=Hannover;
    North Rhine-Westphalia=Severno Porenje-Vestfalija; Cologne=Köln; Saxony=Saška; Andalusia=Andaluzija;
    Catalonia=Katalonija; Galicia=Galicija; Brittany=Bretanja; Occitania=Oksitanija; England=Anglija;
    Northern Ireland=Severna Irska; Scotland=Škotska; Lazio=Lacij; Rome=Rim; Lombardy=Lombardija; Milan=Milano;
    Apulia=Apulija; Sicily=Sicilija; Veneto=Benečija; Venice=Benetke; Tokyo=Tokio; North Holland=Severna Holandija;
    South Holland=Južna Holandija; Greater Poland=Velikopoljska; Lesser Poland=Malopoljska; Masovia=Mazovija;
    Pomerania=Pomorjanska; Lisbon=Lizbona; California=Kalifornija`,
  sv: `Tasmania=Tasmanien; Beijing=Peking; Bavaria=Bayern; Munich=München; Nuremberg=Nürnberg; Hesse=Hessen;
    Lower Saxony=Niedersachsen; Hanover=Hannover; North Rhine-Westphalia=Nordrhein-Westfalen; Cologne=Köln; Saxony=Sachsen;
    Andalusia=Andalusien; Catalonia=Katalonien; Galicia=Galicien; Brittany=Bretagne; Occitania=Occitanien;
    Northern Ireland=Nordirland; Scotland=Skottland; Rome=Rom; Lombardy=Lombardiet; Milan=Milano; Apulia=Apulien;
    Sicily=Sicilien; Venice=Venedig; North Holland=Noord-Holland; South Holland=Zuid-Holland; Greater Poland=Storpolen;
    Lesser Poland=Lillpolen; Masovia=Masovien; Pomerania=Pommern; Lisbon=Lissabon; California=Kalifornien`,
  tr: `New South Wales=Yeni Güney Galler; South Australia=Güney Avustralya; Western Australia=Batı Avustralya;
    Tasmania=Tazmanya; Northern Territory=Kuzey Toprakları; Australian Capital Territory=Avustralya Başkent Bölgesi;
    Beijing=Pekin; Shanghai=Şanghay; Bavaria=Bavyera; Munich=Münih; Nuremberg=Nürnberg; Hesse=Hessen;
    Lower Saxony=Aşağı Saksonya; Hanover=Hannover; North Rhine-Westphalia=Kuzey Ren-Vestfalya; Cologne=Köln;
    Saxony=Saksonya; Andalusia=Endülüs; Catalonia=Katalonya; Valencia=Valensiya; Galicia=Galiçya; Brittany=Bretanya;
    Occitania=Oksitanya; England=İngiltere; Northern Ireland=Kuzey İrlanda; Scotland=İskoçya; Wales=Galler; Rome=Roma;
    Lombardy=Lombardiya; Milan=Milano; Apulia=Puglia; Sicily=Sicilya; Venice=Venedik; North Holland=Kuzey Hollanda;
    South Holland=Güney Hollanda; Greater Poland=Büyük Polonya; Lesser Poland=Küçük Polonya; Masovia=Mazovya;
    Pomerania=Pomeranya; Lisbon=Lizbon; California=Kaliforniya; Texas=Teksas`,
  vi: `South Australia=Nam Úc; Western Australia=Tây Úc; Northern Territory=Lãnh thổ Bắc Úc;
    Australian Capital Territory=Lãnh thổ Thủ đô Úc; Zhejiang=Chiết Giang; Hangzhou=Hàng Châu; Ningbo=Ninh Ba;
    Jiangsu=Giang Tô; Nanjing=Nam Kinh; Suzhou=Tô Châu; Guangdong=Quảng Đông; Guangzhou=Quảng Châu; Shenzhen=Thâm Quyến;
    Beijing=Bắc Kinh; Shanghai=Thượng Hải; Sichuan=Tứ Xuyên; Chengdu=Thành Đô; Bavaria=Bayern; Munich=München;
    Nuremberg=Nürnberg; Hesse=Hessen; Lower Saxony=Niedersachsen; Hanover=Hannover;
    North Rhine-Westphalia=Nordrhein-Westfalen; Cologne=Köln; Saxony=Sachsen; England=Anh; Northern Ireland=Bắc Ireland;
    Rome=Roma; Milan=Milano; Sicily=Sicilia; Venice=Venezia; North Holland=Noord-Holland; South Holland=Zuid-Holland;
    Lisbon=Lisboa`,
  zh: `New South Wales=新南威尔士州; Victoria=维多利亚州; Queensland=昆士兰州; South Australia=南澳大利亚州;
    Western Australia=西澳大利亚州; Tasmania=塔斯马尼亚州; Northern Territory=北领地; Australian Capital Territory=澳大利亚首都领地;
    São Paulo=圣保罗州; Minas Gerais=米纳斯吉拉斯州; Bahia=巴伊亚州; Ceará=塞阿拉州; Zhejiang=浙江省; Hangzhou=杭州市; Xihu=西湖区;
    Binjiang=滨江区; Yuhang=余杭区; Ningbo=宁波市; Haishu=海曙区; Yinzhou=鄞州区; Jiangsu=江苏省; Nanjing=南京市; Xuanwu=玄武区;
    Jiangning=江宁区; Suzhou=苏州市; Gusu=姑苏区; Wuzhong=吴中区; Guangdong=广东省; Guangzhou=广州市; Tianhe=天河区; Panyu=番禺区;
    Shenzhen=深圳市; Nanshan=南山区; Futian=福田区; Beijing=北京市; Chaoyang=朝阳区; Haidian=海淀区; Shanghai=上海市; Pudong=浦东新区;
    Minhang=闵行区; Sichuan=四川省; Chengdu=成都市; Wuhou=武侯区; Jinjiang=锦江区; Baden-Württemberg=巴登-符腾堡州; Stuttgart=斯图加特;
    Freiburg=弗赖堡; Bavaria=巴伐利亚州; Munich=慕尼黑; Nuremberg=纽伦堡; Berlin=柏林; Hamburg=汉堡; Hesse=黑森州; Frankfurt=法兰克福;
    Kassel=卡塞尔; Lower Saxony=下萨克森州; Hanover=汉诺威; Oldenburg=奥尔登堡; North Rhine-Westphalia=北莱茵-威斯特法伦州;
    Cologne=科隆; Münster=明斯特; Saxony=萨克森州; Dresden=德累斯顿; Leipzig=莱比锡; Andalusia=安达卢西亚; Catalonia=加泰罗尼亚;
    Madrid=马德里; Valencia=巴伦西亚; Galicia=加利西亚; Brittany=布列塔尼; Île-de-France=法兰西岛; Occitania=奥克西塔尼;
    Provence-Alpes-Côte d'Azur=普罗旺斯-阿尔卑斯-蓝色海岸; England=英格兰; Northern Ireland=北爱尔兰; Scotland=苏格兰; Wales=威尔士;
    Lazio=拉齐奥; Rome=罗马; Latina=拉蒂纳; Lombardy=伦巴第; Milan=米兰; Brescia=布雷西亚; Apulia=普利亚; Bari=巴里; Lecce=莱切;
    Sicily=西西里; Palermo=巴勒莫; Catania=卡塔尼亚; Veneto=威尼托; Venice=威尼斯; Verona=维罗纳; Hokkaido=北海道; Tokyo=东京都;
    Osaka=大阪府; Fukuoka=福冈县; Friesland=弗里斯兰省; Gelderland=海尔德兰省; North Holland=北荷兰省; South Holland=南荷兰省;
    Utrecht=乌得勒支省; Greater Poland=大波兰省; Lesser Poland=小波兰省; Masovia=马佐夫舍省; Pomerania=滨海省; Algarve=阿尔加维;
    Lisbon=里斯本; Porto=波尔图; Arizona=亚利桑那州; California=加利福尼亚州; Colorado=科罗拉多州; Florida=佛罗里达州; New York=纽约州;
    Texas=得克萨斯州; Washington=华盛顿州`,
};

/** Translations by language code and English name. */
export const regionNames = new Map(
  Object.entries(translations).map(([language, names]) => [
    language,
    new Map(names.split(/;\s+/).map(pair => pair.split('=') as [string, string])),
  ]),
);
