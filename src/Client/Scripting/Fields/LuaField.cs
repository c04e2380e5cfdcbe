using System.Collections;
using GameClient.Scripting;

namespace GameClient;

/// <summary>One field of a script's object that is stored with its component. This base class serves types that can't be stored and does nothing.</summary>
public class LuaField
{
    static readonly Dictionary<Type, Func<LuaTable?, LuaTable, LuaField>> fieldTypeList = new()
    {
        [typeof(int)] = (ins, field) => new LuaFieldInt(ins, field),
        [typeof(long)] = (ins, field) => new LuaFieldLong(ins, field),
        [typeof(float)] = (ins, field) => new LuaFieldFloat(ins, field),
        [typeof(double)] = (ins, field) => new LuaFieldDouble(ins, field),
        [typeof(bool)] = (ins, field) => new LuaFieldBool(ins, field),
        [typeof(string)] = (ins, field) => new LuaFieldString(ins, field),
        [typeof(Vector2)] = (ins, field) => new LuaFieldVector2(ins, field),
        [typeof(Vector3)] = (ins, field) => new LuaFieldVector3(ins, field),
        [typeof(Vector4)] = (ins, field) => new LuaFieldVector4(ins, field),
        [typeof(Rect)] = (ins, field) => new LuaFieldRect(ins, field),
        [typeof(Color)] = (ins, field) => new LuaFieldColor(ins, field),
        [typeof(Curve)] = (ins, field) => new LuaFieldCurve(ins, field),
        [typeof(IList)] = (ins, field) => new LuaFieldList(ins, field),
        [typeof(ArrayList)] = (ins, field) => new LuaFieldList(ins, field),
        [typeof(object)] = (ins, field) => new LuaFieldLObject(ins, field),
    };

    /// <summary>The table that holds the value.</summary>
    public LuaTable? Ins;

    /// <summary>A name, or the place in a list from 1 on.</summary>
    public object Key;
    public Type? Type;

    protected internal LuaField(LuaTable? ins, LuaTable field)
    {
        Ins = ins;
        Key = Convert.ToString(field.Find("Name"))!;
        Type = field.Find("Type") as Type;
    }

    /// <param name="field">What the script's class declares: "Name", "Type" and, for lists and objects, "EType".</param>
    public static LuaField Create(LuaTable? ins, LuaTable field)
    {
        var declared = field.Find("Type");
        if (declared is not Type type)
        {
            Log.Error($"{declared}");
            Log.Error($"{declared?.GetType()}");
            return new(ins, field);
        }
        return type.IsAssignableTo(typeof(EngineObject)) ? new LuaFieldObject(ins, field)
            : type.IsEnum ? new LuaFieldEnum(ins, field)
            : fieldTypeList.TryGetValue(type, out var make) ? make(ins, field)
            : new(ins, field);
    }

    public virtual string Name => Convert.ToString(Key)!;
    public virtual int Index => Key is int index || int.TryParse(Name, out index) ? index : 0;

    public virtual object? Value
    {
        get => (Key is string name ? Ins?.Find(name) : Ins?[Index]) is var value and not ("null" or "LField") ? value : null;
        set
        {
            if (Ins is null)
                return;
            if (Key is string name)
                Ins[name] = value;
            else
                Ins[Index] = value;
        }
    }

    /// <summary>Takes the stored value, if there is one that fits.</summary>
    public virtual void Init(IData data) { }

    public virtual void Save(IData data) { }

    /// <summary>Where a field's value is stored.</summary>
    public interface IData
    {
        JToken GetJson(string name);
        void SetJson(string name, JToken token);
        EngineObject? GetObject(int index);
        int SetObject(EngineObject? obj);
    }
}
