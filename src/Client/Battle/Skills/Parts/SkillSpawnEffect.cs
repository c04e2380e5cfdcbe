namespace Game;

/// <summary>Shows an effect on whom the skill has affected as it came.</summary>
public class SkillSpawnEffect : SkillBaseAssist
{
    /// <summary>The effect stays with him.</summary>
    public bool NeedFollow;
    public SceneObject Effect;

    protected override void OnCreated() => skillBase.doSkillSpawned += HandleOnSkillSpawned;

    void HandleOnSkillSpawned()
    {
        foreach (var character in skillBase.CharacterAffected)
        {
            var effect = Pool.SpawnSkill(Effect, character.transform.Position, Quaternion.Identity);
            if (NeedFollow && effect.Get<SkillFollowTargetMountPointPos>() is var follower && follower)
                follower.Target = character;
        }
    }
}
