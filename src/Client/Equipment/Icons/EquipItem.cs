namespace GameUI;

/// <summary>A list cell with a piece, or an empty one for a null entry. The list's owner decides what a tap does.</summary>
public class EquipItem : ListCell<EquipInfo?>, IPointerClick, IMultiSelect
{
    /// <summary>The list index of the cell whose light shows; -1 for none.</summary>
    public static int prevEquipItemIndex = -1;

    public Image imgEquiped;
    public Image imgIcon;
    public Image imgFrame;
    public SceneObject? goSelectLight;

    /// <summary>The parent is the label's background.</summary>
    public Text txtLevel;
    public Text? txtName;
    public Text? txtIntensify;

    bool multiSelect;

    public int ID => info?.Data.ID ?? 0;
    public bool isSelect { get; protected set; }

    /// <summary>The tap callback; it gets the cell.</summary>
    protected Action<object, bool>? onClieck { get; private set; }

    public virtual bool MultiSelect
    {
        get => multiSelect;
        set
        {
            multiSelect = value;
            ShowLight(value && isSelect);
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        prevEquipItemIndex = -1;
    }

    public override void RefreshData()
    {
        imgEquiped.Object.Active = info is { IsBind: true };
        imgIcon.Active = info != null;
        txtLevel.Place.Parent!.Object.Active = info != null;
        if (txtName)
            txtName.Value = info?.EquipName ?? "";
        if (txtIntensify)
            txtIntensify.Value = info == null ? "" : EquipPicture.IntensifyText(info);
        if (info == null)
        {
            imgFrame.Sprite = AtlasManager.GetSprite("Frame_BG_BagItem");
            EquipPicture.ShowEffect(imgIcon, imgFrame, null);
            return;
        }
        txtLevel.Value = $"{info.HeroLevel}";
        EquipPicture.Show(imgIcon, imgFrame, info);
        SelectFlag();
        Object.Name = info.ReadID;
    }

    public void SelectFlag() => ShowLight(prevEquipItemIndex != -1 && prevEquipItemIndex == itemIndex);

    /// <summary>Null keeps the callback that the cell has.</summary>
    public virtual void SetSelectEven(Action<object, bool>? onClick) => onClieck = onClick ?? onClieck;

    public virtual void SetCanMutiSelcet(bool can) { }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (multiSelect)
        {
            isSelect = !isSelect;
            ShowLight(isSelect);
        }
        onClieck?.Invoke(this, true);
    }

    void ShowLight(bool shown)
    {
        if (goSelectLight)
            goSelectLight.Active = shown;
    }
}
