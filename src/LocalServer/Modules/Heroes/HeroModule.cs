using Server.Game;

namespace Server.Modules;

sealed partial class HeroModule : Module
{
    public const int MaleLead = 8001;
    public const int FemaleLead = 8002;

    /// <summary>An older build let players gain levels before they had a hero, and so found pages open that the first level locks.</summary>
    protected internal override void OnNewPlayer()
    {
        if (Me.State.Object("Hero").Count > 0)
            return;
        Me.State.Object("Restore")["Exp"] = new JsonObject { ["Value"] = 0, ["Start"] = Now };
        Me.RewardedLevel = 0;
    }

    /// <summary>A new player's first step: [heroes, avatar, the lead hero].</summary>
    public object?[] FirstUnlockHero(string name)
    {
        if (Me.State.Object("Hero").Count > 0)
            Fail(Code.AlreadyTaken);
        var lead = Other<SystemModule>().ScriptValue("ChooseHero", "Lead").Int() == FemaleLead ? FemaleLead : MaleLead;
        World.Rename(Me, name);
        Give(lead, 1);
        foreach (var icon in Tables["Item"].Where(item => item.Int("ItemType") == (int)ItemKind.HeadIcon))
            Give(icon.ID, 1);
        foreach (var counter in (string[])["Exp", "Gold", "Stamina"])
            Me.State.Object("Restore")[counter] = new JsonObject { ["Value"] = 0, ["Start"] = Now };
        Me.Profile["AvatarID"] = Tables["HeroData"].Find(lead)!.Int("HeroIcon");
        Me.Profile["DefaultRoleID"] = lead * 1000 + 1;
        Me.Team = [lead * 1000 + 1];
        return [Me.State.Object("Hero").Select(hero => hero.Value), Me.Profile["AvatarID"], Me.Profile["DefaultRoleID"]];
    }
}
