/*
 * Turns the artifact's armour into a lasting bonus whenever the accepted index affects a
 * character. Subclasses supply the word to show and the buff to apply through Strengthen.
 */
namespace Game;

/// <summary>Raises armour for the rest of the fight, in proportion to the artifact's armour.</summary>
public abstract class SkillArtifactArmor : SkillArtifact
{
    [TemplateName("affects")] public SkillAffectIndex acceptAffectIndex;
    public SkillArg damageGrowth;
    public string buffEffect = "";

    protected override void OnCreated() => skillBase.doSkillAffectDic[acceptAffectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        // Without an artifact this stays 0: Strengthen still runs, but no word is shown.
        var value = 0f;
        if (ArtifactAttr is { } attr)
        {
            HUDText.SpawnBuff(character, Word);
            value = damageGrowth.Value(skillBase) * (attr.Armor + attr.Armor);
        }
        Strengthen(character, value, float.MaxValue);
    }

    protected abstract string Word { get; }
    protected abstract void Strengthen(CharacterCom character, float value, float time);
}
