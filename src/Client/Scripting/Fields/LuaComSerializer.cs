namespace GameClient;

/// <summary>The stored fields of one <see cref="LuaComponent"/>: values as JSON, and the engine's objects by numbers.</summary>
public class LuaComSerializer(LuaComponent com) : LuaField.IData
{
    readonly LuaComponent luaCom = com;
    readonly JObject root = JObject.OptParse(com._json);
    readonly List<ObjectSet> objList = com._objects ?? [];

    public JToken GetJson(string name) => root[name];

    public void SetJson(string name, JToken token)
    {
        if (token.IsNone)
            root.Remove(name);
        else
            root[name] = token;
    }

    public EngineObject? GetObject(int index)
    {
        if (index <= 0 || objList.Find(known => known.index == index) is not { } entry)
            return null;
        entry.used = true;
        return entry.obj;
    }

    /// <summary>Returns the object's index, and adds the object when it is not listed yet. Null gives 0.</summary>
    public int SetObject(EngineObject? obj)
    {
        if (!obj)
            return 0;
        var entry = objList.Find(known => ReferenceEquals(known.obj, obj));
        if (entry is null)
            objList.Add(entry = new() { index = objList.Count > 0 ? objList[^1].index + 1 : 1, obj = obj });
        entry.used = true;
        return entry.index;
    }

    /// <summary>Writes the JSON text and the object list to the component.</summary>
    public void Flush()
    {
        luaCom._json = root.ToString();
        luaCom._objects = objList;
    }

    public void ResetUsedFlag() => objList.ForEach(entry => entry.used = false);

    /// <summary>Drops the objects not used since <see cref="ResetUsedFlag"/>. The others keep their numbers.</summary>
    public int CleanObjList() => objList.RemoveAll(entry => !entry.used);

    /// <summary>Does nothing: values that no field reads are ignored.</summary>
    public void DeleteUnusedValue(List<LuaField> fieldList) { }

    public class ObjectSet
    {
        /// <summary>Indices start at 1.</summary>
        public int index;
        public EngineObject? obj;
        internal bool used;
    }
}
