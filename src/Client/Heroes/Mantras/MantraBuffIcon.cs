/*
 * Shows one buff of a mantra and reports taps to its page through OnClick. SetData binds the buff,
 * and later changes of level or selection are drawn by Refresh, which reads the bound buff anew.
 */
namespace GameUI;

/// <summary>One buff on a <see cref="MantraBuffPage"/>.</summary>
public sealed class MantraBuffIcon : Component, IPointerClick
{
    /// <summary>The plate, which tells whether the buff is locked, unlocked or selected.</summary>
    public Image imgIcon;
    public Image imgSkill;
    public Text txtLevel;
    public SceneObject? goLvlUpEffect;
    public SceneObject goChooseEffect;

    public MantraBuffInfo? Info { get; private set; }
    public Action<MantraBuffIcon>? OnClick { get; set; }
    public bool IsSelected { get; private set; }

    public void SetData(MantraBuffInfo buff)
    {
        Info = buff;
        imgSkill.Sprite = AtlasManager.GetSprite(buff.BuffInfo.Data.Icon!);
        Refresh();
    }

    public void Refresh()
    {
        // Selecting an icon that has no buff yet just stores the selection, which SetData draws
        // later.
        if (Info == null)
            return;
        txtLevel.Value = $"({Info.BuffInfo.Level}/{Info.MaxLevel})";
        // Selection goes before the lock: a locked buff that is selected gets the gold plate,
        // while its skill picture stays grey.
        imgIcon.Sprite = AtlasManager.GetSprite(IsSelected ? "Icon_MantraBuff_Gold" : Info.Unlocked ? "Icon_MantraBuff" : "Icon_MantraBuff_Bk");
        PlaxoGrey.SetGreyMaterail(imgSkill, !Info.Unlocked);
        goChooseEffect.Active = IsSelected;
    }

    public void SetSelected(bool value)
    {
        IsSelected = value;
        Refresh();
    }

    public void OnPointerClick(PointerEvent e) => OnClick?.Invoke(this);

    public void LevelUp()
    {
        if (!goLvlUpEffect)
            return;
        // Switched off first so that the effect starts again even if it is still active from the
        // last level.
        goLvlUpEffect.Active = false;
        goLvlUpEffect.Active = true;
    }
}
