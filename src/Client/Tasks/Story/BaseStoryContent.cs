namespace GameUI;

/// <summary>One side of a talk: the speaker's portrait, and the line that appears letter by letter.</summary>
public abstract class BaseStoryContent : Component
{
    const int Nobody = 0;
    const int LeadHero = 1;

    public Text txtContent;
    public Typewriter WriterEffect;
    public List<Tween> twns = [];

    /// <summary>Null where the speaker himself is seen.</summary>
    public PortraitStateShow? Portrait;
    public SceneObject? goAudio;
    public HelpOnClick? Click;

    internal RectPlace Bubble => (RectPlace)txtContent.Place.Parent!;

    public bool PlayAuido
    {
        get => goAudio && goAudio.Active;
        set
        {
            if (goAudio)
                goAudio.Active = value;
        }
    }

    public void ShowContent(HelpParams param, bool isPlayTween, Vector3 cameraPos)
    {
        var (speaker, name) = SpeakerOf(param);
        if (Portrait && speaker == null)
            Portrait.ShowNoHero();
        else if (Portrait)
            Portrait.ShowSingleHero(speaker!, cameraPos, param.isLeft ? 0 : 1);

        txtContent.Value = name == "" ? param.Content : $"{name}：{param.Content}";
        WriterEffect.Restart();
        if (!string.IsNullOrEmpty(param.AudioName))
            AudioController.Instance.PlayGuideAudio(OperateAudioName(param.HeroID, param.AudioName));
        if (!isPlayTween)
            return;
        ResetTweens();
        PlayTweens();
    }

    /// <summary>A female lead speaks the player's lines with her own voice.</summary>
    public string OperateAudioName(int id, string name) => IsFemaleLead(id) ? name.Replace("8001001", "8002") : name;

    internal static bool IsFemaleLead(int id) => id != Nobody && id == Client.Me.DefaultRoleID && Client.Hero[id] is { IsGirl: true };

    /// <summary>Shows the rest of the line at once. Returns false when it was complete already.</summary>
    internal bool FinishReveal()
    {
        var wasRevealing = WriterEffect.Revealing;
        WriterEffect.Finish();
        return wasRevealing;
    }

    /// <summary>Takes over from the other side; <paramref name="onRevealed"/> runs when a line has appeared by itself.</summary>
    internal void TakeTurn(BaseStoryContent silent, Action onRevealed)
    {
        silent.WriterEffect.Finished.Clear();
        silent.WriterEffect.Finish();
        WriterEffect.Finished.Clear();
        WriterEffect.Finished.Add(onRevealed);
        Object.Active = true;
    }

    internal void PlayTweens() => twns.ForEach(tween => tween.Play());

    internal void ResetTweens()
    {
        foreach (var tween in twns)
        {
            tween.Active = false;
            tween.Reset();
        }
    }

    static (BaseHeroData? Speaker, string Name) SpeakerOf(HelpParams param)
    {
        var me = Client.Me;
        if (param.HeroID == Nobody)
            return (null, "");
        if (param.HeroID == LeadHero)
            return (me.Figure?.Data, "");
        if (me.GetMyHero(param.HeroID) is { Data.Data: var own } && param.HeroID == me.DefaultRoleID)
            return (own, param.isLeft && me.IsChangeName ? me.Nickname : own.Name);
        var hero = Client.Hero.GetBaseData(param.HeroID) ?? Client.Hero[param.HeroID]?.Data;
        return (hero, hero?.Name ?? "");
    }
}
