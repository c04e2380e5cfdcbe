/*
 * Loads and saves a nested script object by giving its inner fields a view of the JSON in which
 * their names are looked up inside this field's own object. Init makes the instance first, then
 * its fields, then fills them; Save walks the fields of the present value.
 */
using GameClient.Scripting;

namespace GameClient;

/// <summary>An object of another class of scripts, with stored fields of its own.</summary>
public class LuaFieldLObject(LuaTable? ins, LuaTable field) : LuaField(ins, field)
{
    public LuaTable? EType = field.Find("EType") as LuaTable;
    public List<LuaField>? Fields;

    public new LuaTable? Value
    {
        get => base.Value as LuaTable;
        set => base.Value = value;
    }

    /// <summary>
    /// Must run again after Value changes, because the fields are found from the table that Value
    /// holds at this moment.
    /// </summary>
    public void InitFields() => Fields = LuaTableExt.GetLFields(Value);

    public override void Init(IData data)
    {
        // The previous instance is replaced, so values that the script had set on it are not
        // carried over.
        Value = LuaTableExt.New(EType);
        InitFields();
        var view = new DataImpl(this, data);
        foreach (var field in Fields!)
            field.Init(view);
    }

    public override void Save(IData data)
    {
        InitFields(); // In a list this field serves every element, so its fields are made anew.
        var view = new DataImpl(this, data);
        foreach (var field in Fields!)
            field.Save(view);
    }

    sealed class DataImpl(LuaFieldLObject field, IData idata) : IData
    {
        public JToken GetJson(string name) => idata.GetJson(field.Name).OptObject()[name];

        public void SetJson(string name, JToken token)
        {
            // The object is created by the first inner field that is saved; later ones find it and
            // add their members to it.
            if (idata.GetJson(field.Name) is not JObject members)
                idata.SetJson(field.Name, members = new());
            members[name] = token;
        }

        public EngineObject? GetObject(int index) => idata.GetObject(index);
        public int SetObject(EngineObject? obj) => idata.SetObject(obj);
    }
}
