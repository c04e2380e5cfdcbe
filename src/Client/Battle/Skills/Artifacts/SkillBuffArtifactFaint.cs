namespace Game;

/// <summary>Makes characters faint while at least as many opponents as heroes are alive, whichever side the user is on. In fights for a mine it does nothing.</summary>
public class SkillBuffArtifactFaint : SkillArtifactFaintBase
{
    public bool enableLevelControl = true;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (!IsImmuneToControl(character, "不被击晕") && GameManager.ins.GameMode != GameMode.Mine && LivingOpponents >= LivingHeroes)
            Faint(character);
    }
}
