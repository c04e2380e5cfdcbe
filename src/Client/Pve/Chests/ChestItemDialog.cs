namespace GameUI;

/// <summary>Shows what a chest gave: the rewards fly out of it one after another.</summary>
public sealed class ChestItemDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Chest/ChestItemDialog";

    /// <summary>The lines of rewards, which run down the screen or, on television, across it.</summary>
    const int Lines = 2;
    const int InLine = 5;

    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ChestItem, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]) { IsNotCloseClear = true, IsNews = true };

    /// <summary>The rewards that are yet to be shown, or null.</summary>
    [field: PerAccount] public static List<RewardItemInfo>? ShowItemList { get; private set; }
    [field: PerAccount] public static List<ItemAmount>? cacheItemList { get; private set; }

    [PerAccount] static int? kind;

    public Image imgChest;
    public RectPlace itemPos;
    public RectPlace iniItemPos;
    public SceneObject goDown;
    public SceneObject noClick;
    public Text txtName;
    public Tween? Animation;
    public float width = 200;
    public float height = 200;

    readonly List<SceneObject> goList = [];
    bool isPlaying;

    /// <param name="_cache">The items for which the bag had no room; they are offered afterwards.</param>
    /// <param name="chest">The kind of the chest, which gives the picture its colour.</param>
    public static void Show(List<RewardItemInfo> _list, List<ItemAmount>? _cache, int? chest = null)
    {
        kind = chest;
        ShowItemList = _list;
        cacheItemList = _cache;
        UI.Dialog.ShowUI<ChestItemDialog>(ThisInfo);
    }

    public override void HideUI()
    {
        // Closing ends the flight. The dialog also hides while a new hero introduces itself, and then the flight goes on afterwards.
        if (!UI.Dialog.DialogStack.Any(level => level.GetTypeList().Contains(ThisInfo.Type)))
            isPlaying = false;
        base.HideUI();
    }

    public override void SetData()
    {
        if (isPlaying || ShowItemList is not { Count: > 0 } rewards)
            return;
        foreach (var shown in goList)
            shown.Destroy();
        goList.Clear();
        goDown.Active = false;
        noClick.Active = true;
        isPlaying = true;
        var picture = Sprite.Find($"star-chest-open-{kind}");
        if (picture)
            imgChest.Sprite = picture;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Open_Chest);
        iniItemPos.Object.Active = rewards.Count == 1;
        if (rewards.Count == 1)
        {
            txtName.Value = rewards[0].Data.Name;
            Create(iniItemPos).SetData(rewards[0], 0, iniItemPos.LocalPosition, Vector3.Zero, _ => End(), isShowName: false);
        }
        else
        {
            SendOff(rewards, 0);
        }
        if (!Animation)
            return;
        Animation.Reset();
        Animation.Play();
    }

    void SendOff(List<RewardItemInfo> rewards, int index)
    {
        if (index >= rewards.Count)
        {
            End();
            return;
        }
        var (column, row) = App.Television ? (index % InLine, index % Lines) : (index % Lines, index % InLine);
        var x = width * .5f + column * width - itemPos.Width * .5f;
        var y = height * .5f + itemPos.Height * .5f - row * height;
        Create(itemPos).SetData(rewards[index], index, iniItemPos.LocalPosition, new(x, y, 0), next => SendOff(rewards, next), isShowName: true);
    }

    ChestGoodsItem Create(RectPlace parent)
    {
        var reward = UI.LoadInstance(parent, "UI/Item/" + ListItemName.ChestGoodsItem);
        reward.Place.Position = iniItemPos.Position;
        goList.Add(reward);
        return reward.Get<ChestGoodsItem>()!;
    }

    void End()
    {
        isPlaying = false;
        goDown.Active = true;
        noClick.Active = false;
        ShowItemList = null;
        if (cacheItemList is not { Count: > 0 } held)
            return;
        UI.Dialog.CloseUI();
        GetCacheItemDialog.Show(held);
    }
}
