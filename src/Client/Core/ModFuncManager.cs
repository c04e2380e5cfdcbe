namespace GameClient;

public class ModFuncManager : ClientModule
{
    /// <summary>What the server switches on and off.</summary>
    public JObject FuncConfig { get; set; } = new();
}
