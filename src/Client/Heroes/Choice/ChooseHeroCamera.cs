/*
 * Stages the choice between two leads on two anchors, posHero in front and posBackHero behind.
 * Each choice restarts one routine: both models play the jump clip while their anchors rise, then
 * the chosen one is put on the front anchor and the other on the back one. Delayed calls drop the
 * anchors to their first places and start the landing effects, while the chosen lead plays the
 * show clip. Chosen and Other follow isShowNvzhu, so it must be set before they are read.
 */
using System.Collections;
using Game;

namespace GameUI;

/// <summary>The stage of the first hero choice. Both leads jump out of view, and the chosen one lands in front.</summary>
public class ChooseHeroCamera : Singleton<ChooseHeroCamera>
{
    const float JumpHeight = 100, JumpTime = 2.1f;

    /// <summary>The parts of the clips "jump" and "show" after which the leads rise and the pose ends.</summary>
    const float TakeOff = .4f, PoseEnd = .95f;
    const float LandingDelay = .1f;
    const float MaleEffectDelay = .03f, FemaleEffectDelay = .35f;

    public Place posHero;
    public Place posBackHero;

    /// <summary>The male and the female lead.</summary>
    public List<int> heroID = [];
    public List<SceneObject> goShowEffect = [];
    public List<WindObjcetControler> winds = [];
    public CameraRotate cameraRoatate;

    /// <summary>The camera's pivot.</summary>
    public Place Focus;
    public Sound? JumpAudio;
    public Sound? LandAudio;

    CharacterUIShow? nanzhuShow, nvzhuShow;
    Vector3 orignHeroPos0, orignHeroPos1;
    /// <summary>
    /// Smooth carries these from frame to frame; they are cleared when the anchors drop, so the
    /// next lift starts from rest.
    /// </summary>
    Vector3 speed0, speed1;
    Routine? sequence;
    bool isShowNvzhu;

    /// <summary>
    /// True from a choice until the chosen lead's pose ends.
    /// </summary>
    public bool IsShowAnim => sequence != null;

    CharacterUIShow Chosen => (isShowNvzhu ? nvzhuShow : nanzhuShow)!;
    CharacterUIShow Other => (isShowNvzhu ? nanzhuShow : nvzhuShow)!;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Kept before anything is lifted, as both the base of the lift and the place to return to.
        orignHeroPos0 = posHero.Position;
        orignHeroPos1 = posBackHero.Position;
    }

    protected override void OnStarted()
    {
        // While a script runs, the models are not loaded here but by the first call of InitHeros
        // or Choose.
        if (Client.Script.IsScriptRunning)
            return;
        InitHeros(true);
        ShowNanzhu();
    }

    public void InitHeros(bool isShow)
    {
        // Each model is loaded once; later calls only show or hide the pair.
        if (!nanzhuShow)
            nanzhuShow = Load(heroID[0], posHero);
        if (!nvzhuShow)
            nvzhuShow = Load(heroID[1], posBackHero);
        nanzhuShow.Object.Active = nvzhuShow.Object.Active = isShow;
    }

    static CharacterUIShow Load(int kind, Place anchor)
    {
        var model = UIInterface.ShowUIHero(Client.Hero.GetBaseData(kind)!.Prefab, true)!;
        HeroStage.Dress(model);
        Put(model, anchor);
        return model;
    }

    static void Put(CharacterUIShow model, Place anchor)
    {
        model.Place.SetParent(anchor, keepWorld: false);
        model.Place.LocalPosition = Vector3.Zero;
    }

    public void ShowNanzhu() => Choose(isFemale: false);
    public void ShowNvzhu() => Choose(isFemale: true);

    void Choose(bool isFemale)
    {
        if (!nanzhuShow)
            InitHeros(true);
        isShowNvzhu = isFemale;
        cameraRoatate.iCharacterUIShow = Chosen;
        Other.StopShowAnim();
        Chosen.PlayJumpAnim();
        Other.PlayJumpAnim();
        AudioController.Instance.PlayGameSfx(JumpAudio);
        // A DelayShow still pending from the last choice would drop the anchors in the middle of
        // the new jump.
        Object.CancelCalls(this);
        StopRoutine(sequence);
        sequence = StartRoutine(JumpAndLand());
    }

    IEnumerator JumpAndLand()
    {
        var jump = GetShowAnimatorTime("jump");
        for (var time = 0f; time <= jump; time += Time.RealDelta)
        {
            // For a jump clip of 2 seconds, the anchors start to rise after .8 seconds.
            if (time > TakeOff * jump)
                MoveOutCamera(true);
            yield return Wait.Frame;
        }
        Chosen.StopJumpAnim();
        Other.StopJumpAnim();
        Chosen.PlayShowAnim();
        // The models change places while the anchors are still lifted; DelayShow brings them down
        // .1 seconds later.
        Put(Chosen, posHero);
        Put(Other, posBackHero);
        CallLater(DelayShow, LandingDelay);
        yield return Wait.RealSeconds(PoseEnd * GetShowAnimatorTime("show"));
        Chosen.StopShowAnim();
        sequence = null;
    }

    /// <summary>
    /// Measures the chosen lead's clip, and the other lead's jump is timed by it too. The clip must
    /// exist.
    /// </summary>
    public float GetShowAnimatorTime(string animaName) => Chosen.characterState.animator.ClipIn(animaName)!.Length;

    /// <param name="isMoveOut">True lifts both anchors by one frame's way; false puts them back at once.</param>
    public void MoveOutCamera(bool isMoveOut)
    {
        if (isMoveOut)
        {
            var lift = new Vector3(0, JumpHeight, 0);
            posHero.Position = Maths.Smooth(posHero.Position, orignHeroPos0 + lift, ref speed0, JumpTime);
            posBackHero.Position = Maths.Smooth(posBackHero.Position, orignHeroPos1 + lift, ref speed1, JumpTime);
            return;
        }
        posHero.Position = orignHeroPos0;
        posBackHero.Position = orignHeroPos1;
        speed0 = speed1 = Vector3.Zero;
    }

    public void DelayShow()
    {
        MoveOutCamera(false);
        // Counted from the change of places, the effects come after .1 + .35 = .45 seconds for the
        // female lead and .13 for the male.
        CallLater(LoadEffect, isShowNvzhu ? FemaleEffectDelay : MaleEffectDelay);
    }

    public void LoadEffect()
    {
        // The front anchor is back at its first place by now, so the effects appear where the lead
        // lands.
        foreach (var effect in goShowEffect)
            Game.Pool.SpawnEffect(effect, posHero.Position, Quaternion.Identity);
        winds.ForEach(wind => wind.Play());
        AudioController.Instance.PlayGameSfx(LandAudio);
    }
}
