using Server.Game;

namespace Server.Modules;

/// <summary>"Login" and "ReConnect" are not here: nobody is signed in yet, so <see cref="GameServer"/> answers them.</summary>
sealed class SystemModule : Module
{
    /// <summary>Clients ask for it when the machine's clock may have been set.</summary>
    public object?[] TimeStamp()
    {
        Me.RestartTimers();
        return [Now];
    }

    /// <summary>For developers: the next sign-in makes a new player.</summary>
    public void GM_ResetAll()
    {
        RequireDeveloper();
        World.Forget(Me.ID);
    }

    public void ReportPlayer(string player, string reasons, string? message) =>
        World.Log($"[Server] {Me.ID} reports {player}: {reasons} {message}");

    /// <summary>States: 0 success, 1 no such code, 3 used already.</summary>
    public object?[] UseRewardCode(string code)
    {
        if (!RewardCodes.All.TryGetValue(code.ToUpperInvariant(), out var gifts))
            return [1];
        var used = Me.Notes.Object("RewardCodes");
        if (used.ContainsKey(code.ToUpperInvariant()))
            return [3];
        used[code.ToUpperInvariant()] = Now;
        return [0, Give(gifts), Changes()];
    }

    /// <summary>Stores a script's value under its class and name.</summary>
    public void SetScriptValue(string key, JsonNode? value)
    {
        var dot = key.LastIndexOf('.');
        Me.State.Object("ScriptValue").Object(dot < 0 ? "Global" : key[..dot])[key[(dot + 1)..]] = value?.DeepClone();
    }

    internal JsonNode? ScriptValue(string script, string name) => Me.State["ScriptValue"]?[script]?[name];
}
