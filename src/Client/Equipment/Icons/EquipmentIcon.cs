namespace GameUI;

/// <summary>One of the six equipment slots around a hero.</summary>
public sealed class EquipmentIcon : Component, IPointerClick
{
    /// <summary>What an empty slot shows, by slot index.</summary>
    static readonly string[] symbols = ["symbol-ring", "symbol-jade", "symbol-hat", "symbol-robe", "symbol-belt", "symbol-boots"];

    /// <summary>The frame's parent holds all that shows the piece.</summary>
    public Image sprFrame;
    public Image sprIcon;
    public Image sprSymbol;

    /// <summary>The markers that say "can be filled" and "a better piece is in the bag".</summary>
    public SceneObject sprEquip;
    public SceneObject sprReplace;
    public Text txtLevel;
    public Text? txtheroLevel;
    public SceneObject goEquiptEffect;
    public SceneObject goEquiptLight;
    public CommonEquipGems equipGems;

    /// <summary>A bar of stars, which a template may leave out.</summary>
    public SceneObject? goEnchantLv;
    public Toggle[] togStars = [];

    /// <summary>The template of the screen sets the slot index.</summary>
    public int eqIndex;

    /// <summary>Gets the piece, or null for an empty slot, and the slot index.</summary>
    public Action<EquipInfo?, int>? OnClick;

    public EquipInfo? info { get; private set; }

    /// <summary>Shows a piece or an empty slot, and hides the markers.</summary>
    public void SetInfo(EquipInfo? info)
    {
        this.info = info;
        sprSymbol.Sprite = Sprite.Find(symbols[eqIndex]);
        PlaxoGrey.SetGreyMaterail(sprSymbol, true);
        sprFrame.Place.Parent!.Object.Active = info != null;
        sprEquip.Active = false;
        sprReplace.Active = false;
        equipGems.SetInfo(info);
        if (info == null)
            return;
        EquipPicture.Show(sprIcon, sprFrame, info);
        txtLevel.Value = EquipPicture.IntensifyText(info);
        if (txtheroLevel)
            txtheroLevel.Value = $"{info.HeroLevel}";
    }

    /// <summary>Shows the marker of a state. Only <see cref="SetInfo"/> hides it again.</summary>
    public void UpdateEquipState(EquipState state)
    {
        if (state == EquipState.CanEquip)
            sprEquip.Active = true;
        else if (state == EquipState.CanReplaced)
            sprReplace.Active = true;
    }

    public void SetEnchantRanking(int ranking, int maxRanking)
    {
        if (goEnchantLv)
            goEnchantLv.Active = maxRanking >= 1;
        for (var i = 0; i < togStars.Length; i++)
        {
            togStars[i].Object.Active = i < maxRanking;
            togStars[i].On = i < ranking;
        }
    }

    public void ShowEquiptEffect(EquipInfo? info)
    {
        AudioController.Instance.PlayUISfx(AudioName.Audio_Equipment);
        goEquiptEffect.Active = true;
        goEquiptLight.Active = true;
    }

    public void OnPointerClick(PointerEvent e) => OnClick?.Invoke(info, eqIndex);
}
