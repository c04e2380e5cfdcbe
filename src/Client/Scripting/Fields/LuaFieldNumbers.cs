using GameClient.Scripting;

namespace GameClient;

/// <summary>A field of several numbers, stored as an array. An array of the wrong length keeps the class's default.</summary>
public abstract class LuaFieldNumbers<T>(LuaTable? ins, LuaTable field) : LuaField(ins, field) where T : struct
{
    protected abstract T Made(float[] numbers);
    protected abstract float[] Parts(T value);
    protected virtual bool Fits(int length) => length == Parts(default).Length;

    public new T Value
    {
        get => base.Value is T value ? value : default;
        set => base.Value = value;
    }

    public override void Init(IData data)
    {
        if (data.GetJson(Name) is JArray array && Fits(array.Count))
            Value = Made(array.ToArray(item => item.OptFloat(0)));
    }

    public override void Save(IData data) => data.SetJson(Name, new JArray(Parts(Value)));
}
