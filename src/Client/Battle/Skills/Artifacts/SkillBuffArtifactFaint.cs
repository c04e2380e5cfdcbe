namespace Game;

/// <summary>Makes characters faint while at least as many opponents as heroes are alive, whichever side the user is on.</summary>
public class SkillBuffArtifactFaint : SkillArtifactFaintBase
{
    public bool enableLevelControl = true;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (!IsImmuneToControl(character, "不被击晕") && LivingOpponents(GameManager.ins.GameMode is GameMode.Arena or GameMode.Conquest) >= LivingHeroes)
            Faint(character);
    }
}
