/*
 * Holds an enum as a plain integer in both the script's table and the JSON, and turns it into an
 * Enum only for callers in C#.
 */
using GameClient.Scripting;

namespace GameClient;

/// <summary>An enum field, which scripts see as an integer.</summary>
public class LuaFieldEnum(LuaTable? ins, LuaTable field) : LuaField(ins, field)
{
    public int IntValue
    {
        get => Convert.ToInt32(base.Value);
        set => base.Value = value;
    }

    public new Enum Value
    {
        // Type must be set here, because the stored integer doesn't tell which enum it belongs to.
        get => (Enum)Enum.ToObject(Type!, IntValue);
        set => IntValue = Convert.ToInt32(value);
    }

    public override void Init(IData data) => IntValue = data.GetJson(Name).OptInt(IntValue);
    public override void Save(IData data) => data.SetJson(Name, IntValue);
}
