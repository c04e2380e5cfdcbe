using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>
/// The root of the interface, one for the whole run. Screens reach their layer through it: <c>UI.Dialog</c>, <c>UI.Tip</c>.
/// </summary>
public class UI : Component
{
    readonly List<UIModule> modulesList = [];
    readonly List<Component> monoList = [];
    ModHUD hud;
    ModDialog dialog;
    ModLoad load;
    ModHelp help;
    ModTip tip;
    ModFocus focus;
    GameUIInterface uiInterface;
    UIEventManager eventMgr;
    UIInputKeyManager input;
    SceneObject? city;

    /// <summary>The template of the city behind all menus.</summary>
    public string CityPath = "";

    /// <summary>The camera of all layers. It also draws the city unless the city has its own.</summary>
    public Camera Camera;

    public static UI Ins { get; private set; }
    public static ModHUD HUD => Ins.hud;
    public static ModDialog Dialog => Ins.dialog;
    public static ModLoad Load => Ins.load;
    public static ModHelp Help => Ins.help;
    public static ModTip Tip => Ins.tip;
    public static ModFocus Focus => Ins.focus;
    public static GameUIInterface Interface => Ins.uiInterface;
    public static UIEventManager EventMgr => Ins.eventMgr;
    public static UIInputKeyManager Input => Ins.input;

    public bool Inited { get; private set; }

    protected override void OnCreated()
    {
        Object.SurvivesScenes = true;
        if (Ins)
            return;
        Ins = this;
        FindModules();
        InitUI();
    }

    /// <summary>Moves the city behind the layers, which have sorted themselves by now.</summary>
    protected override void OnEnabled()
    {
        if (city)
            city.Place.ToBack();
    }

    void FindModules()
    {
        FindModule(out focus);
        FindModule(out tip);
        FindModule(out help);
        FindModule(out load);
        FindModule(out hud);
        FindModule(out dialog);
        FindMono(out uiInterface);
        FindMono(out eventMgr);
        FindMono(out input);
    }

    void FindModule<T>(out T mod) where T : UIModule => Find(modulesList, out mod);
    void FindMono<T>(out T mod) where T : Component => Find(monoList, out mod);

    void Find<T, TBase>(List<TBase> known, out T found) where T : TBase where TBase : Component
    {
        found = Object.GetBelow<T>()!;
        if (!found)
            Log.Error($"UI module [{typeof(T).FullName}] missing!", this);
        else if (known.Contains(found))
            Log.Error($"UI module [{typeof(T).FullName}] is already exist!", this);
        else
            known.Add(found);
    }

    public void InitUI()
    {
        if (Inited)
            return;
        foreach (var module in modulesList)
            module.InitUI();
        LoadCity();
        Inited = true;
    }

    /// <summary>
    /// Switches all screens off and ends what the interface has planned. A sign-out begins with it, so that screens take their leave
    /// while the player's state is still there, and none of them runs afterwards.
    /// </summary>
    public void StopUI()
    {
        foreach (var item in modulesList.SelectMany(module => module.BaseItemList.Values).ToList())
            if (item)
                item.Object.Active = false;
        foreach (var part in monoList.Concat(modulesList))
        {
            part.StopRoutine();
            part.Object.CancelCalls(part);
        }
        if (BackGroundMovement.instance is { } movement)
            movement.TweenOnDone = null;
    }

    /// <summary>Closes everything when the player signs out; the city stays.</summary>
    public void ResetUI()
    {
        foreach (var module in modulesList)
        {
            module.ClearUI();
            module.ResetData();
        }
        Inited = false;
    }

    public void LoadCity()
    {
        city = Checked(UResources.Load<SceneObject>(CityPath), CityPath).Clone(Place);
        city.Name = "City";
        city.Place.LocalPosition = Vector3.Zero;
        city.Place.LocalRotation = Quaternion.Identity;
        city.Place.LocalScale = Vector3.One * Canvas.Unit;
        city.Place.ToBack();
        var canvas = city.GetOrAdd<Canvas>();
        if (!canvas.Camera)
            canvas.Camera = Camera;
        FocusSetup.AddTo(city);
    }

    /// <summary>Loads the template of a list cell by its kind, or by its name below UI/Item.</summary>
    public static SceneObject? LoadMenuAsObject(string name, ListItemName path = ListItemName.None)
    {
        if (path != ListItemName.None)
        {
            if (UResources.Load<SceneObject>(path.ToString()) is var cell && cell)
                return cell;
            Log.Error($"*****{path}不存在!*****");
        }
        else if (!string.IsNullOrEmpty(name))
        {
            if (UResources.Load<SceneObject>("UI/Item/" + name) is var item && item)
                return item;
            Log.Error($"*****Menu {name}不存在!*****");
        }
        else
        {
            Log.Error("*****MenuName为空!*****");
        }
        return null;
    }

    public static SceneObject LoadMenuAsInstance(Place parent, string name, ListItemName path = ListItemName.None) =>
        CopyInstance(parent, Checked(LoadMenuAsObject(name, path), $"{path} {name}"));

    /// <summary>A new object of the template at a path. It stands where its position tween begins, if it has one.</summary>
    public static SceneObject LoadInstance(Place parent, string path)
    {
        var instance = CopyInstance(parent, Checked(UResources.Load<SceneObject>(path), path));
        instance.Place.LocalRotation = Quaternion.Identity;
        if (instance.Get<TweenPosition>() is { } tween)
            tween.Current = tween.From;
        return instance;
    }

    public static SceneObject CopyInstance(Place parent, SceneObject template)
    {
        var copy = Copy(template, parent);
        copy.Place.LocalScale = Vector3.One;
        copy.Place.LocalPosition = Vector3.Zero;
        return copy;
    }

    /// <summary>Clones a template. Objects without a layer of their own get that of the parent.</summary>
    internal static SceneObject Copy(SceneObject template, Place parent)
    {
        var copy = template.Clone(parent);
        TakeLayer(copy, parent.Object.Layer);
        FocusSetup.AddTo(copy);
        return copy;
    }

    static void TakeLayer(SceneObject o, int layer)
    {
        if (o.Layer == 0)
            o.Layer = layer;
        for (var i = 0; i < o.Place.ChildCount; i++)
            TakeLayer(o.Place.Child(i).Object, layer);
    }

    static SceneObject Checked(SceneObject? template, string name) =>
        template ? template : throw new ArgumentException($"There is no template {name}");
}
