namespace GameUI;

/// <summary>A button of the main menu: it grows and lights up while its menu is the current one.</summary>
public sealed class MainButton : Component, IPointerClick
{
    static readonly List<MainButton> mainButtonList = [];

    public Vector3 iScale = new(1.2f, 1.2f, 1.2f);
    public UIType type = UIType.Dialog_MainMenu_Main;
    public Image? sprButton;

    /// <summary>The objects that are shown while the button is selected, and those shown while it is not.</summary>
    public List<SceneObject> goActive = [];
    public List<SceneObject> goDisactive = [];
    public float smoothTime = .1f;

    Vector3 scale = Vector3.One, scaleSpeed;
    bool iValue;

    public bool isSelected
    {
        get => iValue;
        set
        {
            if (iValue == value)
                return;
            iValue = value;
            Show(value);
        }
    }

    protected override void OnCreated() => mainButtonList.Add(this);
    protected override void OnDestroyed() => mainButtonList.Remove(this);

    protected override void OnEnabled()
    {
        if (!sprButton)
            sprButton = Object.Get<Image>();
        if (sprButton)
            sprButton.Color = Color.White;
        Show(iValue);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (type == UIType.None)
            TextTip.Show("该功能尚未开启");
        else if (type != UIType.Menu_Adventure || FuncLock.Pass(Client.FuncMgr.GetFunc("Campaign"), isSilent: true))
            isSelected = true;
    }

    /// <summary>The selection follows the current menu; a click only anticipates it.</summary>
    protected override void OnLateFrame()
    {
        if (Place.LocalScale != scale)
            Place.LocalScale = Maths.Smooth(Place.LocalScale, scale, ref scaleSpeed, smoothTime);
        isSelected = type == UI.Dialog.CurrentMenu;
    }

    void Show(bool selected)
    {
        scale = selected ? iScale : Vector3.One;
        if (selected)
            foreach (var other in mainButtonList)
                if (other != this)
                    other.isSelected = false;
        foreach (var o in goActive)
            o.Active = selected;
        foreach (var o in goDisactive)
            o.Active = !selected;
    }
}
