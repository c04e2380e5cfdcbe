/*
 * Prepares a fighter's model for screens and plays its gestures and voices there.
 * SetPrefabToUIShow activates the component and takes the model out of the fight's navigation,
 * life bar and time; OnEnabled switches off the listed parts. Most Play methods set animator
 * flags, and OnFrame polls animatorCheckEnd, whose event leads to OnAnimatorStateEnd, where skill
 * flags are cleared and a dead model returns to idle. The static voice methods need no shown
 * model, because they read the voice from the hero's template.
 */
namespace Game;

/// <summary>Turns a fighter's model into one that screens can show. The component stays disabled in fights.</summary>
[EvenSteps(false)]
public class CharacterUIShow : CharacterCom
{
    public Vector3 offset, angle, createOffset, storyOffset, storyRotate;

    /// <summary>Components and objects that are switched off on screens.</summary>
    public Component[] BehavioursToDisable = [];
    public SceneObject[] GameObjectsToDisable = [];
    public bool isUIShow;
    public AnimationClip? show;

    Animator Animator => characterState.animator;

    /// <summary>Logs an error and returns null when the model lacks this component.</summary>
    public static CharacterUIShow? SetPrefabToUIShow(SceneObject model)
    {
        var shown = model.Get<CharacterUIShow>();
        if (!shown)
        {
            Log.Error("no character ui show in this gameobject,are you try to set a monster to ui show,or you forget add uishow to this hero", model);
            return null;
        }
        shown.Active = true;
        shown.characterControl.agent.Active = false;
        if (shown.characterHealth.hud)
            shown.characterHealth.hud.Active = false;
        LayerManager.SetLayerRecursion(model, LayerManager.ins.uiHero);
        shown.characterAttack.alwaysFinishAttack = true;
        shown.Animator.GameTime = false;
        shown.Animator.Advance(0);
        return shown;
    }

    /// <summary>
    /// Nothing here reverses this: isUIShow stays true and the listed parts stay off even if the
    /// component is disabled later.
    /// </summary>
    protected override void OnEnabled()
    {
        isUIShow = true;
        foreach (var behaviour in BehavioursToDisable)
            behaviour.Active = false;
        foreach (var part in GameObjectsToDisable)
            part.Active = false;
    }

    protected override void OnStarted()
    {
        if (characterState.animatorCheckEnd)
            characterState.animatorCheckEnd.OnAnimatorStateEnd += OnAnimatorStateEnd;
    }

    /// <summary>On screens a model also moves while the fights stand still.</summary>
    protected override void OnFrame()
    {
        if (characterState.animatorCheckEnd)
            characterState.animatorCheckEnd.Check();
    }

    /// <summary>
    /// Clears the flag that PlaySkillAnim has set, once the clip ends. PlaySkillAnim(1) sets
    /// Skills[1]; when the clip skill2 ends, '2' - '1' gives 1 and the same flag is cleared. Only
    /// the first digit counts, and skill0 matches nothing.
    /// </summary>
    void OnAnimatorStateEnd(string state, AnimationClip clip)
    {
        if (clip.Name == "death")
            Animator.Fade("idle0", .2f);
        else if (clip.Name is ['s', 'k', 'i', 'l', 'l', >= '1' and <= '9' and var number, ..])
            Animator.Set(CharacterState.Skills[number - '1'], false); // Clips count from 1, flags from 0.
    }

    public void PlayShowAnim()
    {
        Animator.Set("show", true);
        PlayAudio(CharacterVoiceType.voice2);
    }

    public void StopShowAnim() => Animator.Set("show", false);

    /// <summary>
    /// PlayShowAnim has just started voice2 on the voice channel, so show01 replaces it at once. If
    /// the model has no show01 clip, voice2 goes on.
    /// </summary>
    public void PlayShowAnimWithAudio()
    {
        PlayShowAnim();
        PlayAudio(CharacterVoiceType.show01);
    }

    public void PlayIdleAnim() => Animator.Set("idle", true);

    public void PlayIdleAnimWithAudio()
    {
        PlayIdleAnim();
        PlayAudio(CharacterVoiceType.show01);
    }

    public void PlayJumpAnim() => Animator.Set("jump", true);
    public void StopJumpAnim() => Animator.Set("jump", false);
    public void PlaySkillAnim(int index) => Animator.Set(CharacterState.Skills[index], true);

    /// <summary>
    /// Does nothing unless the fighter's state is Idle. Only the animator changes, not that state,
    /// and OnAnimatorStateEnd lets the model stand again afterwards.
    /// </summary>
    public void PlayDeathAnim()
    {
        if (characterState.IsCurrentState(CharacterFSM.State.Idle))
            Animator.Fade("death", .1f);
    }

    public void PlayAudio(CharacterVoiceType type) => characterVoice.PlayVoice(type, false);

    /// <summary>Plays the voice for obtaining a hero.</summary>
    public static void PlayObtainAudio(string heroPrefabName) => Say(heroPrefabName, CharacterVoiceType.voice1);

    /// <summary>Plays the voice for choosing a hero.</summary>
    public static void PlayChooseAudio(string heroPrefabName) => Say(heroPrefabName, CharacterVoiceType.open01);

    /// <summary>
    /// Reads the voice from the loaded template without cloning it. A missing template stays
    /// silent, but one that exists must carry a CharacterVoice.
    /// </summary>
    static void Say(string heroPrefabName, CharacterVoiceType type)
    {
        var model = UResources.Load<SceneObject>("hero/" + heroPrefabName);
        if (model)
            model.Get<CharacterVoice>()!.PlayVoice(type, false);
    }
}
