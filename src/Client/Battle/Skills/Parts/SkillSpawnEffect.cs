namespace Game;

/// <summary>Shows an effect on the characters that the skill affected during its spawn.</summary>
public class SkillSpawnEffect : SkillBaseAssist
{
    /// <summary>When set, the effect follows the character.</summary>
    public bool NeedFollow;
    public SceneObject Effect;

    protected override void OnCreated() => skillBase.doSkillSpawned += HandleOnSkillSpawned;

    void HandleOnSkillSpawned()
    {
        foreach (var character in skillBase.CharacterAffected)
            character.characterRenderer.ShowAtFeet(Effect, NeedFollow);
    }
}
