namespace GameUI;

/// <summary>A new player's first screen: the two leads and the nickname.</summary>
public partial class ChooseHeroBoard : DialogUI<ChooseHeroBoard>
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_ChooseHero, ["UI/Dialog/Misc/ChooseHeroBoard"]) { SortIndex = 0, IsChangeStack = true };

    public TextInput InputField;

    /// <summary>The male and the female lead, and the marks on their buttons.</summary>
    public List<int> heroID = [];
    public List<SceneObject> goChosen = [];
    public Text txtStory;

    /// <summary>The root of the controls.</summary>
    public SceneObject GoThis;

    int currentHeroID;

    static readonly Purpose<bool> beginsWithPoem = new(false);

    public static ChooseHeroBoard? Ins => instance ? instance : Scenes.Find<ChooseHeroBoard>();

    /// <param name="isGuide">The opening poem plays first.</param>
    public static void Show(bool isGuide) => UI.Dialog.ShowUI<ChooseHeroBoard>(ThisInfo, () => beginsWithPoem.Value = isGuide);

    protected override void OnEnabled() => ShowCity(false);
    protected override void OnDisabled() => ShowCity(true);

    /// <summary>The city would cover the scene of the two leads.</summary>
    static void ShowCity(bool isShown)
    {
        if (LoadBackgroundMenu.Ins)
            LoadBackgroundMenu.Ins.GoCamera.Active = isShown;
    }

    public override void SetData() => SetData(beginsWithPoem.Value);

    public void SetData(bool isGuide)
    {
        Client.Words.InitRandomNickName();
        SetRandomName();
        GoBlack.Active = false;
        twePoem.Object.Active = isGuide;
        GoThis.Active = !isGuide;
        if (!isGuide)
            ShowNanzhu();
    }

    public void SetRandomName() => InputField.Value = Client.Words.GetFilteredNickName();

    public void ShowNanzhu() => Choose(heroID[0], stage => stage.ShowNanzhu());
    public void Shownvzhu() => Choose(heroID[1], stage => stage.ShowNvzhu());

    /// <summary>The lead who stands behind the chosen one steps forward.</summary>
    public void ShowOther()
    {
        if (currentHeroID == heroID[0])
            Shownvzhu();
        else
            ShowNanzhu();
    }

    void Choose(int id, Action<ChooseHeroCamera> showOnStage)
    {
        if (currentHeroID == id)
            return;
        if (ChooseHeroCamera.instance)
            showOnStage(ChooseHeroCamera.instance);
        ShowHeroInfo(id);
    }

    public void ShowHeroInfo(int id)
    {
        if (heroID.Count == 0)
        {
            Log.Error("当前可选英雄为空");
            return;
        }
        currentHeroID = id;
        txtStory.Value = Client.Hero.GetBaseData(id)!.Story;
        for (var i = 0; i < goChosen.Count; i++)
            goChosen[i].Active = heroID[i] == id;
    }

    public void ShowHeros(bool isShow)
    {
        ChooseHeroCamera.instance?.InitHeros(isShow);
        GoThis.Active = isShow;
    }

    /// <summary>For scripts. The stage makes the leads' models itself, so this only checks the hero.</summary>
    public void MakeHero(HeroData? heroData)
    {
        if (heroData == null)
            Log.Error("***** Hero is null !*****");
    }

    public void ChangeName()
    {
        var name = InputField.Value = UIInputRegex.IgnoreSpecialCharacters(InputField.Value.Replace(" ", ""));
        Client.Words.Filter(name, out var isSensitive);
        if (isSensitive)
            TextTip.Show("您输入的昵称中包含敏感字符，请检查");
        else if (name == "")
            TextTip.Show("请输入昵称!");
        else
            Client.Hero.ChooseLead(currentHeroID, () => UI.Interface.FirstUnlock(name));
    }
}
