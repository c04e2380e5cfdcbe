namespace GameUI;

/// <summary>The arena attack team, which is kept on the device for each player and server.</summary>
public static class StoredArenaTeam
{
    static string teamStringKey => "ArenaBattle" + Client.Me.PlayerID + Client.Network.NowServer?.UUID;

    /// <summary>Returns null when no team is stored or the text is damaged.</summary>
    public static TeamInfo? Load()
    {
        var text = Preferences.GetText(teamStringKey);
        if (text == "")
            return null;
        try
        {
            return new(JObject.Parse(text));
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return null;
        }
    }

    public static void Save(TeamInfo team) => Preferences.Set(teamStringKey, team.ToJsonStrWithHeroID());
}
