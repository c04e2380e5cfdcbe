/*
 * Draws whichever ChestPlace a subclass names in Shown and lets the player open it. ShowChest sets
 * up the picture and the name, while RefreshTime updates clock, price and buttons, driven by
 * OnFrame. Both open buttons end in OnOpened, which shows the loot and then has the subclass
 * redraw through RefreshData.
 */
namespace GameUI;

/// <summary>A place for a chest: the chest, its clock, and the buttons that open it.</summary>
public abstract class ChestSlotItem : BaseLoopListItem
{
    public Text txtTitle;
    public SceneObject goEmpty;
    public SceneObject goLock;
    public SceneObject goPutInButtons;
    public SceneObject goTimeTip;
    public Text txtTimeTip;
    public SceneObject goOpenButton;
    public Image imgRedPointOpen;
    public SceneObject goOpenNowButton;
    public SceneObject goOpenNowCost;
    public Text txtOpenNowCost;
    public Place traEffectPos;
    public List<ChestEffectInfo> chestList = [];

    float timer;
    ChestEffectInfo? currentEffect;
    SceneObject? goEffect;

    /// <summary>
    /// May be null; the clock then stays as it is and the open buttons do nothing.
    /// </summary>
    protected abstract ChestPlace? Shown { get; }
    /// <summary>
    /// When false, both open buttons are hidden and their handlers refuse, but the clock is still
    /// drawn.
    /// </summary>
    protected virtual bool CanOpen => true;

    /// <summary>Draws what changes with the time left. It runs once a second.</summary>
    protected virtual void RefreshTime()
    {
        if (Shown is not { } shown)
            return;
        // LeftOpenSeconds is 0 for an empty place too, so HasChest has to be tested with it.
        var isReady = shown is { HasChest: true, LeftOpenSeconds: < 1 };
        goTimeTip.Active = shown.HasChest;
        txtTimeTip.Value = shown.OpenTimeDesc;
        goOpenNowCost.Active = shown.OpenNowCost > 0;
        txtOpenNowCost.Value = $"x{shown.OpenNowCost:#,0}";
        goOpenButton.Active = imgRedPointOpen.Object.Active = CanOpen && isReady;
        goOpenNowButton.Active = CanOpen && shown.HasChest && !isReady;
        if (goEffect)
            goEffect.Get<ChestEffect>()!.SetReady(isReady);
    }

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer < 1)
            return;
        // The remainder is dropped, so a frame of 3 seconds causes one redraw and not three.
        timer = 0;
        RefreshTime();
    }

    /// <summary>Shows the chest and its name; null shows the empty slot.</summary>
    protected void ShowChest(ChestData? chest)
    {
        // An effect of the same kind is kept, so that a mere refresh does not start it anew.
        if (goEffect && currentEffect?.ID != chest?.ID)
        {
            goEffect.Destroy();
            goEffect = null;
        }
        traEffectPos.Object.Active = chest != null;
        txtTitle.Object.Active = chest != null;
        goEmpty.Active = chest == null;
        if (chest == null)
            return;
        txtTitle.Value = chest.Item.Name;
        if (goEffect)
            return;
        // A kind without an entry in chestList is shown by name only, and currentEffect is then
        // null.
        currentEffect = chestList.Find(effect => effect.ID == chest.ID);
        if (currentEffect != null)
            goEffect = currentEffect.goEffect.Clone(traEffectPos);
    }

    public void OpenButton()
    {
        if (Shown is { HasChest: true } shown && CanOpen)
            shown.Open(OnOpened);
    }

    public void OpenNowButton()
    {
        if (Shown is not { HasChest: true, Chest.Currency: var currency } shown || !CanOpen)
            return;
        if (currency.NowAmount < shown.OpenNowCost)
            ShowLack(currency);
        else
            shown.OpenNow(OnOpened);
    }

    public void ShowChestItemListDialog() => ChestItemListDialog.Show(Shown?.Chest);

    protected virtual void ShowLack(ItemData item) => TextTip.Show($"{item.Name}不足");

    void OnOpened(bool success, List<RewardItemInfo> rewards, List<ItemAmount> held)
    {
        if (!success)
            return;
        // RequestOpen empties the place before it calls back, so Shown no longer knows the kind
        // and the last effect supplies it. Held items travel with the rewards, to be offered after
        // them; without rewards they are offered at once.
        if (rewards.Count > 0)
            ChestItemDialog.Show(rewards, held, currentEffect?.ID);
        else if (held.Count > 0)
            GetCacheItemDialog.Show(held);
        if (this)
            RefreshData();
    }
}
