namespace GameClient;

/// <summary>A live stream that the platform shows above the game.</summary>
public static class AnchorManager
{
    internal const string Service = "com.vostrel.anchor.AnchorInterface";

    public static void InitAnchor() => PhoneServices.Tell(Service, "initAnchor");

    /// <summary>Names the object and the method that receive the results.</summary>
    public static void SetAnchorCallback(string receiver, string method) => PhoneServices.Tell(Service, "setAnchorCallback", receiver, method);

    /// <param name="info">The viewer's identity, as JSON.</param>
    public static void ShowAnchor(string info) => PhoneServices.Tell(Service, "showAnchor", info);
    public static void PauseAnchor() => PhoneServices.Tell(Service, "pauseAnchor");
    public static void ResumeAnchor() => PhoneServices.Tell(Service, "resumeAnchor");
}
