using GameClient.Scripting;

namespace GameClient;

/// <summary>A field with a single value. A missing or mistyped value keeps the class's default.</summary>
public abstract class LuaFieldScalar<T>(LuaTable? ins, LuaTable field) : LuaField(ins, field)
{
    protected abstract T From(object? value);
    protected abstract T Read(JToken json, T current);

    public new T Value
    {
        get => From(base.Value);
        set => base.Value = value;
    }

    public override void Init(IData data) => Value = Read(data.GetJson(Name), Value);
    public override void Save(IData data) => data.SetJson(Name, JToken.Create(Value));
}
