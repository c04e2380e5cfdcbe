namespace GameClient.Scripting;

/// <summary>A table of a script. The indexers bypass the metatable; <see cref="Find"/> also finds inherited members.</summary>
public sealed class LuaTable : LuaReference
{
    internal LuaTable(LuaRuntime lua, int number, nint pointer) : base(lua, number, pointer) { }

    public object? this[string key]
    {
        get => Lua.Get<string, object>(this, key);
        set => Lua.Set(this, key, value);
    }

    public object? this[int key]
    {
        get => Lua.Get<int, object>(this, key);
        set => Lua.Set(this, key, value);
    }

    /// <summary>Finds a member in the table or its base classes.</summary>
    public object? Find(string key) => Lua.Find(this, key);

    /// <summary>Follows a dotted path: "Game.Pets.Cat".</summary>
    public object? FindPath(string path)
    {
        object? found = this;
        foreach (var name in path.Split('.'))
            found = (found as LuaTable)?.Find(name);
        return found;
    }

    /// <summary>All entries, in the order in which Lua walks them.</summary>
    public List<(object Key, object? Value)> Entries => Lua.Entries(this);

    public override string ToString() => $"table: 0x{Pointer:x}";
}
