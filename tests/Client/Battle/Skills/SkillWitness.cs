/*
 * Hooks into its skill's affect callback and appends the name of each affected character to the
 * static list Seen.
 */
using Game;

namespace Tests.Battle;

/// <summary>Records whom a skill affects.</summary>
public class SkillWitness : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;

    public static readonly List<string> Seen = [];

    protected internal override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += character => Seen.Add(character.Object.Name);
}
