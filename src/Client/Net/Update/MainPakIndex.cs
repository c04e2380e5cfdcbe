namespace ZorvPlugin.Update;

/// <summary>A new version of the whole game, which the player has to install.</summary>
public class MainPakIndex
{
    public int Version = 10000;
    public string URL = "http://localhost/MainDownload/110.apk";

    /// <summary>The announcement that the player sees.</summary>
    public string Info = "Default full package update announcement";

    public MainPakIndex() { }

    public MainPakIndex(int version, JObject json)
    {
        Version = json["Version"].OptInt(version);
        Info = json["Info"].OptString();
        URL = json["URL"].OptString();
    }
}
