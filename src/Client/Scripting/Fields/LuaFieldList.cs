/*
 * Loads and saves a script's list by pointing one element field at index after index of the list's
 * table. The element field reads and writes through a view that treats its name as a position in
 * this field's JSON array. Ins and Key must therefore be set before each Init or Save of the
 * element.
 */
using GameClient.Scripting;

namespace GameClient;

/// <summary>A list of a script. One field serves for all its elements in turn.</summary>
public class LuaFieldList : LuaField
{
    public LuaTable? EType;
    public LuaField Field;

    public LuaFieldList(LuaTable? ins, LuaTable field) : base(ins, field)
    {
        EType = field.Find("EType") as LuaTable;
        // Without an element type the field is a plain LuaField made from the list's own
        // description.
        Field = EType is null ? new(null, field) : Create(null, EType);
    }

    public new LuaTable? Value
    {
        get => base.Value as LuaTable;
        set => base.Value = value;
    }

    public int Count
    {
        get => Value is { } list ? LuaTableExt.GetListSize(list) : 0;
        set
        {
            // Setting the size of a missing list does nothing; otherwise the element type's Def
            // goes along for the resizing.
            if (Value is { } list)
                LuaTableExt.SetListSize(list, value, EType?.Find("Def") as LuaFunction);
        }
    }

    public override void Init(IData data)
    {
        // The script must have created the list itself; stored elements are ignored when there is
        // none.
        if (Value is null)
            return;
        var view = new DataImpl(this, data);
        var length = data.GetJson(Name).OptArray().Count;
        Count = length; // Lists among the elements must be there before they are filled.
        Field.Ins = Value;
        for (var i = 1; i <= length; i++)
        {
            Field.Key = i;
            Field.Init(view);
        }
    }

    public override void Save(IData data)
    {
        var view = new DataImpl(this, data);
        Field.Ins = Value;
        for (int i = 1, count = Count; i <= count; i++)
        {
            Field.Key = i;
            Field.Save(view);
        }
    }

    /// <summary>The elements by their places from 1 on.</summary>
    sealed class DataImpl(LuaFieldList field, IData idata) : IData
    {
        /// <summary>
        /// Positions start at 1 while the array starts at 0: "2" reads array[1], and "3" in an
        /// array of two gives a JNone.
        /// </summary>
        public JToken GetJson(string name) =>
            idata.GetJson(field.Name) is JArray array && int.Parse(name) is var i && i <= array.Count ? array[i - 1] : new JNone(name);

        public void SetJson(string name, JToken token)
        {
            if (idata.GetJson(field.Name) is not JArray array)
                idata.SetJson(field.Name, array = new());
            var i = int.Parse(name);
            // Pads with nulls up to the place: "3" on an empty array adds three, then the last one
            // is replaced by the token.
            while (array.Count < i)
                array.Add(null);
            array[i - 1] = token;
        }

        public EngineObject? GetObject(int index) => idata.GetObject(index);
        public int SetObject(EngineObject? obj) => idata.SetObject(obj);
    }
}
