using GameClient.Scripting;

namespace GameClient;

/// <summary>A reference to an object or component of the engine, stored as its number in the component's list.</summary>
public class LuaFieldObject(LuaTable? ins, LuaTable field) : LuaField(ins, field)
{
    public new EngineObject? Value
    {
        get => base.Value as EngineObject;
        set => base.Value = value;
    }

    /// <summary>A field for a component takes it from the object that a template names.</summary>
    public override void Init(IData data)
    {
        var found = data.GetObject(data.GetJson(Name).OptInt(0));
        Value = found is SceneObject o && Type!.IsAssignableTo(typeof(Component)) ? o.Get(Type) as Component : found;
    }

    public override void Save(IData data) => data.SetJson(Name, data.SetObject(Value));
}
