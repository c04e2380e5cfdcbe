namespace Game;

/// <summary>Hides whom the skill affects, not before it has lasted for a while.</summary>
public class SkillHideCharacterDelay : SkillBaseAssist
{
    public SkillAffectIndex index;
    public float delayTime;

    readonly List<CharacterCom> affected = [];
    float timer;

    protected override void OnCreated() => skillBase.doSkillAffectDic[index] += affected.Add;

    protected override void OnEnabled()
    {
        affected.Clear();
        timer = 0;
    }

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer < delayTime)
            return;
        foreach (var character in affected)
            if (character)
                character.Object.Active = false;
        affected.Clear();
    }
}
