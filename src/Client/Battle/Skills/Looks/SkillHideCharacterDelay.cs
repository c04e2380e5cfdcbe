/*
 * Gathers affected characters in a list and hides them together once the time since enabling
 * reaches the delay; those affected later are hidden at the next frame step.
 */
namespace Game;

/// <summary>Hides the affected characters once the skill has lasted for a delay.</summary>
public class SkillHideCharacterDelay : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex index;
    [TemplateName("delay")] public float delayTime;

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
        // Each character is hidden once per affect, so one that is shown again stays visible.
        affected.Clear();
    }
}
