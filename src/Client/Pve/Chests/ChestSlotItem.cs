namespace GameUI;

/// <summary>What the list items of chest fields and of the home's chest slots share: the chest, its clock and its rewards.</summary>
public abstract class ChestSlotItem : BaseLoopListItem
{
    public Text txtTitle;
    public SceneObject goEmpty;
    public Place traEffectPos;
    public List<ChestEffectInfo> chestList = [];

    float timer;
    ChestEffectInfo? currentEffect;
    SceneObject? goEffect;

    /// <summary>Draws what changes with the time left. It runs once a second.</summary>
    protected abstract void RefreshTime();

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer < 1)
            return;
        timer = 0;
        RefreshTime();
    }

    /// <summary>Shows the chest and its name; null shows the empty slot.</summary>
    protected void ShowChest(ChestData? chest)
    {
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
        currentEffect = chestList.Find(effect => effect.ID == chest.ID);
        if (currentEffect != null)
            goEffect = currentEffect.goEffect.Clone(traEffectPos);
    }

    /// <summary>Lets the chest shake, or rest again.</summary>
    protected void ShowReady(bool isReady)
    {
        if (goEffect)
            goEffect.Get<ChestEffect>()!.SetReady(isReady);
    }

    /// <summary>The callback of both ways to open a chest.</summary>
    protected void OnOpened(bool success, List<RewardItemInfo> rewards, List<ItemAmount> held)
    {
        if (!success)
            return;
        if (rewards.Count > 0)
            ChestItemDialog.Show(rewards, held, currentEffect?.ID);
        else if (held.Count > 0)
            GetCacheItemDialog.Show(held);
        if (this)
            RefreshData();
    }
}
