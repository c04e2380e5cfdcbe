/*
 * Moves a curve between a script's table and a JSON array whose first two entries are the wrap
 * modes and whose later entries are the keys.
 */
using GameClient.Scripting;

namespace GameClient;

/// <summary>Stored as [before, after, key, key …], a key as [time, value, slope before, slope behind].</summary>
public class LuaFieldCurve(LuaTable? ins, LuaTable field) : LuaField(ins, field)
{
    public new Curve Value
    {
        // A curve made here for a missing value is not stored, so changes to it are lost unless it
        // is assigned back.
        get => base.Value as Curve ?? new();
        set => base.Value = value;
    }

    public override void Init(IData data)
    {
        if (data.GetJson(Name) is not JArray { Count: >= 2 } array)
            return;
        var curve = new Curve { Before = (CurveWrap)array[0].OptInt(0), After = (CurveWrap)array[1].OptInt(0) };
        // The loop also meets the two wrap modes, but they are not arrays of four and are skipped
        // like malformed keys.
        foreach (var item in array)
            if (item is JArray { Count: 4 } key)
                curve.Keys.Add(new(key[0].OptFloat(0), key[1].OptFloat(0), key[2].OptFloat(0), key[3].OptFloat(0)));
        Value = curve;
    }

    public override void Save(IData data)
    {
        var curve = Value;
        var array = new JArray { (int)curve.Before, (int)curve.After };
        foreach (var key in curve.Keys)
            array.Add(new JArray { key.Time, key.Value, key.In, key.Out });
        data.SetJson(Name, array);
    }
}
