/*
 * Works through a static queue of gained heroes, whose first entry stays until the player presses
 * OK. Show adds an entry and opens the board if needed; PlayGetHero then sets up the first entry
 * and starts its reveal. AltarShow calls OnRevealed at the end, which allows turning and brings
 * the OK button, while the stars come on a timer of their own. OK removes the entry and either
 * presents the next one or closes the board.
 */
using System.Collections;
using Game;

namespace GameUI;

/// <summary>Presents the heroes that the player has gained, one after another.</summary>
public class GetHeroBoard : DialogUI<GetHeroBoard>, IPointerDown, IPointerUp, IPointerClick
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_GetHero, ["UI/Dialog/Common/GetHeroBoard"]) { SortIndex = 0 };

    /// <summary>Players tap where the button appears to skip the reveal, and must not send the hero away with that.</summary>
    const float SkipGuard = .6f;

    /// <summary>The first entry is the hero on stage.</summary>
    public static readonly List<OnUIGetData> showOnUiGetDatas = [];

    public Text labHeroName;
    public Text labTip;
    public Image sprCareerIcon;

    /// <summary>The rays behind the hero, and their colour for each grade.</summary>
    public Image imgLight;
    public List<Color> gradeLights = [];
    public TweenGroupAlpha tweShow;
    public TweenScale tweScales;
    public SceneObject goStarPos;
    public BK_AltarShow AltarShow;
    public RankLight rankLight;
    public Button OkBtn;
    public float audioDalayTIme;
    public float starDelayTime = 3;

    readonly RankStars stars = new();
    readonly DragTurn turn = new();
    BaseHeroData? hero;
    CharacterUIShow? heroShow;
    Routine? delayAudio;

    /// <summary>The hero came as soul stones.</summary>
    bool needShow;

    /// <summary>The reveal has ended.</summary>
    bool isShow;

    public static void Show(BaseHeroData hero, ItemAmount? item)
    {
        AddGetHero(hero, item);
        // A board that is already open needs no call: the new entry waits in the queue until OK
        // reaches it.
        if (!instance || !instance.Object.Active)
            UI.Dialog.ShowUI<GetHeroBoard>(ThisInfo);
    }

    public static void AddGetHero(BaseHeroData info, ItemAmount? item) => showOnUiGetDatas.Add(new(info, item));

    protected override void OnEnabled() => TVMaskTip.Show();

    protected override void OnDisabled()
    {
        if (UI.Ins)
            TVMaskTip.Close();
    }

    public override void ShowUI()
    {
        base.ShowUI();
        AudioController.Instance.PauseBGM();
    }

    /// <summary>Also runs when the board is made anew after another menu has covered it.</summary>
    public override void SetData() => PlayGetHero();

    public override void HideUI()
    {
        base.HideUI();
        AudioController.Instance.ResumeBGM();
        AudioController.Instance.StopCharacterAudio();
    }

    public void PlayGetHero()
    {
        // Hidden during a reveal, and brought back by ShowBtn. With an empty queue it shows at
        // once, so that the player can leave.
        OkBtn.Object.Active = showOnUiGetDatas.Count == 0;
        // Reads the first entry without removing it, so a board made anew presents the same hero
        // again.
        if (showOnUiGetDatas is not [var next, ..])
            return;
        SetData(next.heroData, next.itemInfo);
        // Otherwise the sound still pending for the previous hero could play during this one.
        StopRoutine(delayAudio);
        delayAudio = StartRoutine(PlayGetHeroAudio(audioDalayTIme));
    }

    public IEnumerator PlayGetHeroAudio(float time)
    {
        yield return Wait.Seconds(time);
        AudioController.Instance.PlayUISfx(AudioName.Audio_AltarHero);
    }

    public void SetData(BaseHeroData hero, ItemAmount? item)
    {
        this.hero = hero;
        labHeroName.Value = hero.Name;
        sprCareerIcon.Sprite = AtlasManager.GetSprite(hero.Career.Icon);
        // Rank 1 takes the first colour. With five colours, rank 7 is held to 5 and takes index 4,
        // and rank 0 takes index 0. The list needs at least one colour, as Clamp throws when its
        // upper bound is below 1.
        imgLight.Color = gradeLights[Math.Clamp(hero.InitRank, 1, gradeLights.Count) - 1];
        needShow = item != null;
        if (item != null)
            labTip.Value = $"已拥有此品类英雄，英雄将转化为{item.Amount}个精魄\n（精魄可用于经脉升级和天赋洗炼）";
        // Must come before MakeHero, which can end the reveal at once when the model is missing
        // and would then have its tip hidden again.
        labTip.Object.Active = tweShow.Object.Active = goStarPos.Active = false;
        MakeHero(hero.Prefab);
        rankLight.Climb(hero.InitRank);
        // Drops the star call still waiting from the previous hero, which would show this hero's
        // stars too early.
        Object.CancelCalls(this);
        CallLater(DelayShowStars, starDelayTime);
    }

    public void MakeHero(string name)
    {
        isShow = false;
        heroShow = UIInterface.ShowUIHero(name, true);
        // The reveal ends at once without a model, so the OK button still appears and the queue
        // can go on. isShow stays false, as PlayHeroAudio returns early.
        if (!heroShow)
        {
            Log.Error($"*****{name} is null !*****");
            OnRevealed();
            return;
        }
        HeroStage.Dress(heroShow);
        AltarShow.ShowHero(heroShow.Object, OnRevealed);
    }

    void OnRevealed()
    {
        PlayHeroAudio();
        ShowTip();
        ShowBtn();
    }

    /// <summary>
    /// Also marks the reveal as ended, which enables turning. Later taps come here again to replay
    /// the animation.
    /// </summary>
    public void PlayHeroAudio()
    {
        if (!heroShow)
            return;
        isShow = true;
        // While a help is current, the animation plays without its audio.
        if (UI.Help.CurrentHelp != UIType.None)
            heroShow.PlayIdleAnim();
        else
            heroShow.PlayIdleAnimWithAudio();
    }

    public void ShowTip() => Replay(tweShow);

    public void ShowBtn()
    {
        OkBtn.Object.Active = true;
        Input.IgnorePresses(SkipGuard);
        labTip.Object.Active = needShow;
    }

    /// <summary>
    /// Reads the hero when the timer fires, so SetData must have run first.
    /// </summary>
    public void DelayShowStars() => StarLayout(hero!.InitRank);

    public void StarLayout(int count)
    {
        SetStars(count);
        Replay(tweScales);
    }

    public void SetStars(int rank) => stars.Show(goStarPos, rank);

    /// <summary>
    /// The board reuses its tweens for each hero, so they are rewound before they play.
    /// </summary>
    static void Replay(Tween tween)
    {
        tween.Object.Active = true;
        tween.Reset();
        tween.Play();
    }

    public void GetHeroButtonOK()
    {
        // Removes the shown entry before the count is checked: of two queued heroes one remains
        // and is played, and after the last the board closes.
        ResetData();
        if (showOnUiGetDatas.Count == 0)
            UI.Dialog.CloseUI();
        else
            PlayGetHero();
    }

    public override void ResetData()
    {
        AltarShow.CloseAltarShow();
        // The check allows a call with an empty queue, as when OK is pressed with nothing to
        // present.
        if (showOnUiGetDatas.Count > 0)
            showOnUiGetDatas.RemoveAt(0);
        tweShow.Active = tweScales.Active = false;
    }

    public virtual void OnPointerDown(PointerEvent e) => turn.IsPress = true;
    public virtual void OnPointerUp(PointerEvent e) => turn.IsPress = false;

    public virtual void OnPointerClick(PointerEvent e)
    {
        AltarShow.ShowEndEffect();
        // Taps during the reveal only reach the altar effect; the hero responds once it has ended.
        if (isShow)
            PlayHeroAudio();
    }

    protected override void OnFrame()
    {
        if (isShow && heroShow)
            turn.Follow(heroShow.Place);
    }
}
