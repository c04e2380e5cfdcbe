/*
 * Gives a hero one entry for each mantra of the table, replaces entries with those read from JSON,
 * and applies the attributes of unlocked buffs.
 */
namespace GameClient;

public partial class HeroInfo
{
    /// <summary>By mantra id, one for each row of the table.</summary>
    public readonly OrderedDictionary<int, MantraInfo> Mantras = [];

    void CreateMantras()
    {
        // Add throws on an id that is present, so this runs once, before ReadMantras.
        foreach (var (id, mantra) in Client.Mantra.MantraDatas)
            Mantras.Add(id, new(this, mantra, 0, 0));
    }

    void ReadMantras(JCollection? entries)
    {
        if (entries == null)
            return;
        // Replaces by id; a mantra without an entry keeps what it had.
        foreach (var entry in entries)
            if (entry is JObject json)
                Mantras[json["ID"].AsInt()] = new(this, json);
    }

    void ApplyMantras()
    {
        foreach (var (_, mantra) in Mantras)
            foreach (var (_, buff) in mantra.Buffs)
                if (buff.Unlocked && !buff.BuffInfo.Data.IsNullSkill)
                    buff.BuffInfo.ApplySkillAttr(ref BaseAttr, ref BaseBuff);
    }
}
