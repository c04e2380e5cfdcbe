namespace GameUI;

/// <summary>The isles of the five factions, with a spot for each hero that soul stones can summon.</summary>
public class HeroFieldGuideBoard : DialogUI<HeroFieldGuideBoard>
{
    /// <summary>The room left of the spot that the board scrolls to when it opens.</summary>
    const float Lead = 120;

    public static BaseUIInfo ThisInfo = new(UIType.Menu_HeroGuideField,
    [
        UIItemName.MENU_BACKGROUND_NOCLICK_NO_BORDER,
        UIItemName.DIALOG_MAIN_TOP,
        UIItemName.DIALOG_MAIN_BOTTOM,
        "UI/Dialog/Character/HeroFieldGuideBoard",
    ])
    { SortIndex = 0 };

    static readonly Purpose<int?> chosenHero = new(null);

    public ScrollView Field;
    public string FieldPath = "";

    /// <summary>Its parent is the row of the soul stone.</summary>
    public Text txtNowSoulStoneAmount;
    public Text txtTipCost;
    public Text txtHeroName;
    public Image imgNowSoulStone;
    public SceneObject btnCall;
    public SceneObject goBtnTip;

    /// <summary>Shown while no spot is selected.</summary>
    public SceneObject goHint;

    /// <summary>The tabs that lead to the dismantling page and back.</summary>
    public SceneObject goTabs;

    SceneObject? goHeroField;
    List<HeroFieldItem> heroFieldItems = [];

    /// <summary>The spot that the board selected by itself.</summary>
    HeroFieldItem? choosedItem;

    public HeroFieldItem? nowItem { get; private set; }

    public static void Show() => Show(null);

    /// <param name="hero">The kind whose spot it opens on; null for the first who can be called.</param>
    internal static void Show(int? hero)
    {
        if (FuncLock.Pass(Client.Hero.GetFieldGuideFunc, isSilent: true))
            UI.Dialog.ShowUI<HeroFieldGuideBoard>(ThisInfo, () => chosenHero.Value = hero);
    }

    public override void SetData() => Init();

    public override void ResumeUI()
    {
        base.ResumeUI();
        Refresh();
    }

    public void Init()
    {
        if (goHeroField)
            goHeroField.Destroy();
        goHeroField = UI.LoadInstance(Field.Place, FieldPath);
        goHeroField.Place.LocalPosition = new(((RectPlace)Field.Place).Area.X, 0, 0);
        Field.Content = goHeroField.Rect;
        heroFieldItems = goHeroField.GetAllBelow<HeroFieldItem>().FindAll(spot => spot.FieldData != null);
        foreach (var spot in heroFieldItems)
            spot.OnClick += ClickHeroFieldItem;
        nowItem = null;
        FindFirstHeroCanGet();
        Refresh();
    }

    /// <summary>Selects the hero whom the player has looked at, or else the first whose soul stones suffice, and scrolls there.</summary>
    public void FindFirstHeroCanGet()
    {
        choosedItem = heroFieldItems.Find(spot => chosenHero.Value is { } chosen ? spot.FieldData!.ID == chosen : spot.FieldData!.CanCall);
        if (!choosedItem)
            return;
        ClickHeroFieldItem(choosedItem);
        var content = goHeroField!.Rect!;
        var way = Math.Clamp(content.ToLocal(choosedItem.Place.Position).X - Lead, 0, Math.Max(0, content.Width - ((RectPlace)Field.Place).Width));
        content.LocalPosition -= new Vector3(way, 0, 0);
    }

    public void Refresh()
    {
        heroFieldItems.ForEach(spot => spot.ResumItem());
        goTabs.Active = Client.Hero.GetDefuseFunc is not { Unlocked: false };
        var field = nowItem ? nowItem.FieldData : null;
        goHint.Active = field == null;
        goBtnTip.Active = txtNowSoulStoneAmount.Place.Parent!.Object.Active = field != null;
        btnCall.Active = field is { CanCall: true };
        if (field?.SoulStone is not { } stone)
            return;
        txtHeroName.Value = field.Name;
        txtNowSoulStoneAmount.Value = $"x{stone.NowAmount:#,0}";
        imgNowSoulStone.Sprite = AtlasManager.GetSprite(stone.Icon.Content);
        txtTipCost.Value = $"（小提示：召唤英雄需消耗{field.SoulStoneCost}枚精魄）";
    }

    public void ClickHeroFieldItem(HeroFieldItem item)
    {
        if (nowItem == item)
            return;
        if (nowItem)
            nowItem.FinishEffect();
        nowItem = item;
        chosenHero.Value = item.FieldData!.ID;
        item.PlayEffect();
        Refresh();
    }

    public void BtnShowDetails()
    {
        if (nowItem && nowItem.FieldData!.SoulStone?.Hero is { } kind)
            HeroGuideDetailsDialog.Show(kind.CreateHeroInfo());
    }

    public void BtnCall() => nowItem!.FieldData!.Call((_, rewards) =>
    {
        if (this)
            Refresh();
        rewards?.ForEach(reward => reward.OnUIGet());
    });

    public void ShowRule() => CommonRuleDialog.Show(Client.Hero.GetFieldGuideFunc!);

    /// <summary>For guides: the name and the object name of the spot that the board selected by itself.</summary>
    public string GetChooseHeroName() => choosedItem ? choosedItem.FieldData!.Name : "";
    public string GetChooseHeroPrefabName() => choosedItem ? choosedItem.Object.Name : "";
}
