using GameClient.Scripting;

namespace GameClient;

/// <summary>Gives scripts server-stored values and event notifications.</summary>
public class ModScript : ClientModule
{
    JObject ScriptValue = new();
    readonly Dictionary<string, EventListener> EventListener = [];

    /// <summary>Whether a script is leading the player. Automatic pop-ups wait while it is.</summary>
    public bool IsScriptRunning => LuaApp.Ins.IsAppCurrentRun;

    /// <summary>Scripts of one class share their values and their listener.</summary>
    static string ClassKey(LuaTable script) => script.Find("Class") as string ?? "Global";

    public object? GetValue(LuaTable script, string key) => ScriptValue[ClassKey(script)].GetObject()?[key].GetValue();

    /// <summary>Stores the value at once, and sends it to the server when it has changed.</summary>
    public void SetValue(LuaTable script, string key, object? value)
    {
        var group = ClassKey(script);
        if (ScriptValue[group] is not JObject values)
            ScriptValue[group] = values = new();
        var token = JToken.Create(value);
        if (values[key].Equals(token))
            return;
        values[key] = token;

        var saveKey = $"{group}.{key}";
        Client.DataPack.AddPack(new()
        {
            M = "System",
            A = "SetScriptValue",
            P = [saveKey, token],
            OnDone = success =>
            {
                if (success)
                    Client.EventMgr.SendEvent(EventEnum.Script_SetValue, saveKey, token);
            },
        });
    }

    /// <summary>Calls the script's "OnEvent" with the event and its arguments.</summary>
    public void RegisterTrigger(EventEnum eventType, LuaTable script)
    {
        var key = ClassKey(script);
        if (!EventListener.TryGetValue(key, out var listener))
            EventListener[key] = listener = (type, args) => Tell(script, type, args);
        Client.EventMgr.AddListener(eventType, listener);
    }

    static void Tell(LuaTable script, EventEnum eventType, object[] args)
    {
        if (script.Find("OnEvent") is LuaFunction onEvent)
            onEvent.Run(script, eventType, args);
        else
            Log.Error($"{script} OnEvent not found!");
    }

    public void RemoveTrigger(EventEnum eventType, LuaTable script)
    {
        if (EventListener.Remove(ClassKey(script), out var listener))
            Client.EventMgr.RemoveListener(eventType, listener);
    }

    public override void InitInfo(JObject json) => ScriptValue = json["ScriptValue"].OptObject();

    public override void InitEnd()
    {
        LuaApp.Ins.Init();
        LuaAssembly.Load("LuaScript");
    }

    public override void ResetInfo()
    {
        ScriptValue = new();
        EventListener.Clear();
    }
}
