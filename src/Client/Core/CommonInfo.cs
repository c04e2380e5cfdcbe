namespace GameClient;

/// <summary>Folders for what the game keeps beside its content. Their names end with a slash.</summary>
public static class CommonInfo
{
    public static string CachePath => App.DataFolder + "/cache/";
    public static string UpdatePath => App.DataFolder + "/update/";
}
