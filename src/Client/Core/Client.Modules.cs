namespace GameClient;

public partial class Client
{
    public static ModLua ModLua { get; private set; }
    public static ModConfig Config { get; private set; }
    public static ModSetting Setting { get; private set; }
    public static ModUpdate Update { get; private set; }
    public static ModLogin Login { get; private set; }
    public static ModAnchor Anchor { get; private set; }
    public static ModNotice Notice { get; private set; }
    public static ModDataPack DataPack { get; private set; }
    public static ModSystem System { get; private set; }
    public static ModTimer Timer { get; private set; }
    public static ModWords Words { get; private set; }
    public static ModNotification Notification { get; private set; }
    public static ModNetwork Network { get; private set; }
    public static ModEventManager EventMgr { get; private set; }
    public static ModIcon Icon { get; private set; }
    public static ModEmoji Emoji { get; private set; }
    public static ModItem Item { get; private set; }
    public static ModSkill Skill { get; private set; }
    public static ModBuff Buff { get; private set; }
    public static ModOfficer Officer { get; private set; }
    public static ModPlayer Player { get; private set; }
    public static ModFriend Friend { get; private set; }
    public static ModInvite Invite { get; private set; }
    public static ModShop Shop { get; private set; }
    public static ModBag Bag { get; private set; }
    public static ModTalent Talent { get; private set; }
    public static ModHistory History { get; private set; }
    public static ModEquip Equip { get; private set; }
    public static ModMantra Mantra { get; private set; }
    public static ModHero Hero { get; private set; }
    public static ModArtifact Artifact { get; private set; }
    public static ModVIP VIP { get; private set; }
    public static ModCampaign Campaign { get; private set; }
    public static ModArena Arena { get; private set; }
    public static ModTrial Trial { get; private set; }
    public static ModWorldBoss WorldBoss { get; private set; }
    public static ModConquest Conquest { get; private set; }
    public static ModGame Game { get; private set; }
    public static ModSignIn SignIn { get; private set; }
    public static ModMailbox Mailbox { get; private set; }
    public static ModGuild Guild { get; private set; }
    public static ModIAP IAP { get; private set; }
    public static ModMainTask MainTask { get; private set; }
    public static ModFuncManager FuncMgr { get; private set; }
    public static ModTask Task { get; private set; }
    public static ModMall Mall { get; private set; }
    public static ModActivity Activity { get; private set; }
    public static ModGuide Guide { get; private set; }
    public static ModChat Chat { get; private set; }
    public static ModAnalytics Analytics { get; private set; }
    public static ModLeaderboard Leaderboard { get; private set; }
    public static ModMeridian Meridian { get; private set; }
    public static ModCarnival Carnival { get; private set; }
    public static ModLimitHero LimitHero { get; private set; }
    public static ModActivityShop ActivityShop { get; private set; }
    public static ModMoneyTree MoneyTree { get; private set; }
    public static ModGlory Glory { get; private set; }
    public static ModQuestionHelper Helper { get; private set; }
    public static ModImmortalTask ImmortalTask { get; private set; }
    public static ModMine Mine { get; private set; }
    public static ModChest Chest { get; private set; }
    public static ModAltar Altar { get; private set; }
    public static ModRingTask RingTask { get; private set; }
    public static ModTurntable Turntable { get; private set; }
    public static ModDevotionValue DevotionValue { get; private set; }
    public static ModScript Script { get; private set; }
    public static ModHome Home { get; private set; }
    public static ModLimitTimeTask LimitTimeTask { get; private set; }
    public static ModBulletScreen BulletScreen { get; private set; }
    public static ModMaze Maze { get; private set; }

    /// <summary>The player who is signed in.</summary>
    public static MeInfo Me => Player.Me;

    /// <summary>The order of these lines is the order of the start-up passes; resets run in reverse.</summary>
    void FindModules()
    {
        ModLua = FindModule<ModLua>();
        Config = FindModule<ModConfig>();
        Setting = FindModule<ModSetting>();
        Update = FindModule<ModUpdate>();
        Login = FindModule<ModLogin>();
        Anchor = FindModule<ModAnchor>();
        Notice = FindModule<ModNotice>();
        DataPack = FindModule<ModDataPack>();
        System = FindModule<ModSystem>();
        Timer = FindModule<ModTimer>();
        Words = FindModule<ModWords>();
        Notification = FindModule<ModNotification>();
        Network = FindModule<ModNetwork>();
        EventMgr = FindModule<ModEventManager>();
        Icon = FindModule<ModIcon>();
        Emoji = FindModule<ModEmoji>();
        Item = FindModule<ModItem>();
        Skill = FindModule<ModSkill>();
        Buff = FindModule<ModBuff>();
        Officer = FindModule<ModOfficer>();
        Player = FindModule<ModPlayer>();
        Friend = FindModule<ModFriend>();
        Invite = FindModule<ModInvite>();
        Shop = FindModule<ModShop>();
        Bag = FindModule<ModBag>();
        Talent = FindModule<ModTalent>();
        History = FindModule<ModHistory>();
        Equip = FindModule<ModEquip>();
        Mantra = FindModule<ModMantra>();
        Hero = FindModule<ModHero>();
        Artifact = FindModule<ModArtifact>();
        VIP = FindModule<ModVIP>();
        Campaign = FindModule<ModCampaign>();
        Arena = FindModule<ModArena>();
        Trial = FindModule<ModTrial>();
        WorldBoss = FindModule<ModWorldBoss>();
        Conquest = FindModule<ModConquest>();
        Game = FindModule<ModGame>();
        SignIn = FindModule<ModSignIn>();
        Mailbox = FindModule<ModMailbox>();
        Guild = FindModule<ModGuild>();
        IAP = FindModule<ModIAP>();
        MainTask = FindModule<ModMainTask>();
        FuncMgr = FindModule<ModFuncManager>();
        Task = FindModule<ModTask>();
        Mall = FindModule<ModMall>();
        Activity = FindModule<ModActivity>();
        Guide = FindModule<ModGuide>();
        Chat = FindModule<ModChat>();
        Analytics = FindModule<ModAnalytics>();
        Leaderboard = FindModule<ModLeaderboard>();
        Meridian = FindModule<ModMeridian>();
        Carnival = FindModule<ModCarnival>();
        LimitHero = FindModule<ModLimitHero>();
        ActivityShop = FindModule<ModActivityShop>();
        MoneyTree = FindModule<ModMoneyTree>();
        Glory = FindModule<ModGlory>();
        Helper = FindModule<ModQuestionHelper>();
        ImmortalTask = FindModule<ModImmortalTask>();
        Mine = FindModule<ModMine>();
        Chest = FindModule<ModChest>();
        Altar = FindModule<ModAltar>();
        RingTask = FindModule<ModRingTask>();
        Turntable = FindModule<ModTurntable>();
        DevotionValue = FindModule<ModDevotionValue>();
        Script = FindModule<ModScript>();
        Home = FindModule<ModHome>();
        LimitTimeTask = FindModule<ModLimitTimeTask>();
        BulletScreen = FindModule<ModBulletScreen>();
        Maze = FindModule<ModMaze>();
    }
}
