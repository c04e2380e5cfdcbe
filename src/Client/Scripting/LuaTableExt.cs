using GameClient.Scripting;

namespace GameClient;

/// <summary>How the game talks to classes and objects that scripts define.</summary>
public static class LuaTableExt
{
    public static string? GetClass(LuaTable? script) => script?.Find("Class")?.ToString();

    /// <summary>Calls a method of the table; returns its first result, or null when there is no such method.</summary>
    public static object? Call(LuaTable? script, string name, params ReadOnlySpan<object?> args) =>
        script?.Find(name) is LuaFunction function ? function.Call([script, .. args]) : null;

    /// <summary>Creates an object of a script class. Returns null when the class has no "new".</summary>
    public static LuaTable? New(LuaTable? script) => Call(script, "new") as LuaTable;

    public static int GetListSize(LuaTable script) => Convert.ToInt32(Call(script, "GetListSize"));

    /// <param name="def">The value of new elements.</param>
    public static void SetListSize(LuaTable script, int size, object? def) => (LuaApp.Ins.Global?["SetListSize"] as LuaFunction)?.Call(script, size, def);

    /// <summary>The fields that the object's class wants to be stored.</summary>
    public static List<LuaField> GetLFields(LuaTable? luaIns)
    {
        var fields = new List<LuaField>();
        if (Call(luaIns, "GetLFields") is LuaTable declared)
            foreach (var (key, value) in declared.Entries)
                if (key is int && value is LuaTable field)
                    fields.Add(LuaField.Create(luaIns, field));
        return fields;
    }
}
