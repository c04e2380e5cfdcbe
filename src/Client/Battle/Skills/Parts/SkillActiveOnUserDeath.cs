namespace Game;

/// <summary>Lets the skill sleep until the user is about to die.</summary>
public class SkillActiveOnUserDeath : SkillBaseAssist
{
    /// <summary>The body fades, or its parts vanish at once.</summary>
    public bool modelFadeOut, hide;

    /// <summary>The skill goes where the user goes.</summary>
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
            foreach (var part in user.characterRenderer.ShouldHideOnDeath)
                part.Active = false;
        if (modelFadeOut && user.Object.Get<ModelFade>() is var fade && fade)
            fade.Active = fade.fadeOut = true;
    }
}
