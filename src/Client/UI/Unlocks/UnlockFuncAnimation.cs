using System.Collections;

namespace GameUI;

/// <summary>
/// Presents a newly unlocked function: its icon appears above everything and flies to its entry. For a building, the city scrolls
/// there first.
/// </summary>
public sealed class UnlockFuncAnimation : Singleton<UnlockFuncAnimation>
{
    const float AnimationSeconds = 4, ShownSeconds = 1;

    /// <summary>The name of the object that holds the buildings in a layer of the city.</summary>
    const string Buildings = "BG3";

    public SceneObject goEffect;
    public NewFuncAnimationItem CityItem;
    public NewFuncAnimationItem BoardItem;

    /// <summary>The entries of the city. A menu entry for the same function takes precedence.</summary>
    public List<FunctionName> FuncLists = [];

    readonly Dictionary<string, FunctionName> Funcs = [];
    FunctionName? Func;
    NewFuncAnimationItem Item;

    /// <summary>About how long the running animation takes.</summary>
    public float AnimationDuration { get; set; } = AnimationSeconds;

    protected override void OnCreated()
    {
        base.OnCreated();
        CityItem.Object.Active = BoardItem.Object.Active = false;
    }

    /// <summary>Runs before each animation, because entries have no function until the tables are loaded.</summary>
    void FindEntries()
    {
        Funcs.Clear();
        if (NewFuncAnimationRoot.instance is { } menu)
            Add(menu.Funcs);
        Add(FuncLists);

        void Add(List<FunctionName> entries)
        {
            foreach (var entry in entries)
                if (entry && entry.GetSystemFunc() is { } func)
                    Funcs.TryAdd(func.FuncName, entry);
        }
    }

    /// <summary>Starts the animation of a function and returns its duration, or 0 when the function has no entry.</summary>
    public float SetData(string funcName)
    {
        FindEntries();
        if (!Funcs.TryGetValue(funcName, out Func))
        {
            Log.Error("NULL FUNC : " + funcName);
            return 0;
        }
        Play();
        return AnimationDuration;
    }

    public void Play(Action? onDone = null)
    {
        AnimationDuration = AnimationSeconds;
        InitItemData();
        DisableUITouch();
        if (Item.Type == FuncAnimationType.MainBoard)
        {
            StartRoutine(Sequence());
            return;
        }
        Func!.Object.Active = false;
        var city = BackGroundMovement.instance!;
        if (city.IsTweenPlayed)
            AnimationDuration += city.SetPositionByTarget(Func.Place, false, () => StartRoutine(Sequence()));
        else
            StartRoutine(Sequence());
    }

    void InitItemData()
    {
        var (entry, func) = (Func!.Object, Func.GetSystemFunc()!);
        if (entry.Place.Parent is var parent && parent && parent.Object.Name == Buildings)
        {
            Item = CityItem;
            var picture = entry.Child("BK/Name");
            Item.SetCityData(entry, picture ? picture.Get<Image>()!.Sprite : null);
        }
        else
        {
            Item = BoardItem;
            Item.SetMainData(entry, func.DisplayName, AtlasManager.GetSprite(func.Icon));
        }
    }

    IEnumerator Sequence()
    {
        var city = BackGroundMovement.instance!;
        city.Active = false;
        goEffect.Active = true;
        if (Item.Type == FuncAnimationType.MainBoard)
            Item.layout!.PreferredHeight = 0;
        Item.Place.LocalPosition = Vector3.Zero;
        Item.Place.ToFront();
        Item.Object.Active = true;
        if (TopBoard.instance is var top && top)
            top.HideItem();
        if (BottomBoard.instance is var bottom && bottom)
        {
            bottom.HideItem();
            TVMaskTip.Show();
        }
        yield return Wait.Seconds(ShownSeconds);
        Item.Play(GetPos(), Finish);
    }

    void Finish()
    {
        if (Item.Type == FuncAnimationType.MainCity)
        {
            Func!.Object.Active = true;
            Item.Object.Active = goEffect.Active = false;
        }
        BackGroundMovement.instance!.Active = true;
        if (!Client.Script.IsScriptRunning)
            EnableUITouch();
        ShowItems();
    }

    /// <summary>Where the icon flies to.</summary>
    public Vector3 GetPos()
    {
        var place = Func!.Place;
        if (Item.Type == FuncAnimationType.MainBoard)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            ((RectPlace)place).WorldCorners(corners);
            return (corners[0] + corners[2]) / 2 + new Vector3(0, -.05f, 0);
        }
        var onScreen = BackGroundMovement.instance!.BgCamera.WorldToScreen(place.Position);
        return MainUICamera.instance.UICamera.ScreenToWorld(onScreen) with { Z = place.Position.Z };
    }

    public void DisableUITouch()
    {
        SwitchTouch(false);
        ChatButtonTip.Close();
    }

    public void EnableUITouch() => SwitchTouch(true);

    static void SwitchTouch(bool on)
    {
        MainUICamera.instance.EnableTouchUI(on);
        UI.Focus.SetClickEnable(on);
    }

    public void ShowItems()
    {
        TVMaskTip.Close();
        if (TopBoard.instance is var top && top)
            top.ShowItem();
        if (BottomBoard.instance is var bottom && bottom)
            bottom.ShowItem();
        ChatButtonTip.Show();
    }
}
