namespace Game;

/// <summary>Keeps the skill inactive until the user's life reaches 0.</summary>
public class SkillActiveOnUserDeath : SkillBaseAssist
{
    /// <summary>Whether the dead user's model fades out, and whether its marked renderers are hidden at once.</summary>
    public bool modelFadeOut, hide;

    /// <summary>When set, the skill is attached to the user.</summary>
    public bool follow;

    protected override void OnCreated()
    {
        skillBase.doSkillSpawned += HandleOnSkillSpawned;
        skillBase.doSkillDespawn += HandleOnSkillDespawn;
    }

    void HandleOnSkillSpawned()
    {
        user.characterHealth.doPreDeath += Awake;
        user.characterHealth.doDeath += OnDeath;
        if (follow)
            skillBase.Place.Parent = user.transform;
        skillBase.Object.Active = false;
    }

    void HandleOnSkillDespawn()
    {
        user.characterHealth.doPreDeath -= Awake;
        user.characterHealth.doDeath -= OnDeath;
    }

    bool Awake()
    {
        skillBase.Object.Active = true;
        return false;
    }

    void OnDeath(CharacterCom murderer)
    {
        if (hide)
            user.characterRenderer.HideOnDeath();
        if (modelFadeOut && user.Object.Get<ModelFade>() is { } fade)
            fade.Active = fade.fadeOut = true;
    }
}
