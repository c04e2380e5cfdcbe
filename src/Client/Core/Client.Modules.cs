/*
 * Holds the static properties through which the game reaches its client modules, and connects them
 * to the module objects below the Client object. FindModules first collects the properties by
 * type, then walks the modules, adds each new type to modulesList and sets the property of that
 * type. Properties left over at the end are set to null and logged. Before FindModules has run
 * they are null as well, so code that uses them must come later.
 */
using System.Reflection;

namespace GameClient;

public partial class Client
{
    /// <summary>
    /// A property is matched to its module by type, not by name. A further module therefore needs a
    /// public static property of its exact class, with a setter, and a place in the start scene;
    /// the property alone ends as null with a logged error.
    /// </summary>
    public static ModLua ModLua { get; private set; }
    public static ModConfig Config { get; private set; }
    public static ModSetting Setting { get; private set; }
    public static ModUpdate Update { get; private set; }
    public static ModLogin Login { get; private set; }
    public static ModAnchor Anchor { get; private set; }
    public static ModNotice Notice { get; private set; }
    public static ModDataPack DataPack { get; private set; }
    /// <summary>
    /// In an expression inside Client, the plain name System means this property, so System.Math
    /// would be looked up on the module; write global::System there. Task and Timer hide types of
    /// the same name in the same way.
    /// </summary>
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
    /// <summary>
    /// Me reads through this property, so it throws while no player module has been found.
    /// </summary>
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

    /// <summary>
    /// Fills the properties above with the modules of the start scene. Their order there is the order of the start-up passes; resets run
    /// in reverse.
    /// </summary>
    void FindModules()
    {
        // ToDictionary throws on a repeated key, so no two properties may share a module type. The
        // private setters are no obstacle, since SetValue calls them through reflection.
        var properties = typeof(Client).GetProperties(BindingFlags.Public | BindingFlags.Static)
            .Where(property => property.PropertyType.IsSubclassOf(typeof(ClientModule)))
            .ToDictionary(property => property.PropertyType);
        foreach (var module in Object.GetAllBelow<ClientModule>(hidden: true))
        {
            // Types are compared exactly, so a module and a subclass of it count as two. The first
            // of a type is kept; a later one reaches neither the list nor the property.
            if (modulesList.Exists(known => known.GetType() == module.GetType()))
            {
                Log.Error($"Client module [{module.GetType().FullName}] is already exist!", this);
                continue;
            }
            modulesList.Add(module);
            // Remove looks up the entry and takes it out, so the entries left after the loop are
            // those without a module. If the scene has ModBag but not ModShop, the entry of ModBag
            // goes and that of ModShop stays. A module without a property remains in modulesList
            // and causes no error.
            if (properties.Remove(module.GetType(), out var property))
                property.SetValue(null, module);
        }
        foreach (var missing in properties.Values)
        {
            // Static values outlast a Client object, so a module left from an earlier one is
            // cleared rather than kept in use.
            missing.SetValue(null, null);
            Log.Error($"Client module [{missing.PropertyType.FullName}] missing!", this);
        }
    }
}
