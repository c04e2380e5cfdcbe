namespace GameUI;

/// <summary>
/// One layer of the interface with the screens shown on it. A screen is made of items, templates that are loaded once and
/// shared: every screen that lists the same path shows the same object.
/// </summary>
public abstract class UIModule(int siblingIndex) : Component
{
    /// <summary>The place among the layers.</summary>
    public int SiblingIndex = siblingIndex;

    /// <summary>The loaded screens, one of each type.</summary>
    public Dictionary<UIType, BaseUI> BaseUIList { get; } = [];

    /// <summary>The loaded items by their paths.</summary>
    public Dictionary<string, BaseItem> BaseItemList { get; } = [];

    /// <summary>The paths that are being loaded in the background.</summary>
    public List<string> LoadingList { get; } = [];

    protected override void OnCreated() => Place.Index = SiblingIndex;

    public virtual void InitUI()
    {
        BaseUIList.Clear();
        foreach (var item in BaseItemList.Values)
            if (item)
                item.Object.DestroyNow();
        BaseItemList.Clear();
    }

    /// <summary>Forgets every screen and destroys every item.</summary>
    public virtual void ClearUI()
    {
        BaseUIList.Clear();
        foreach (var item in BaseItemList.Values)
            if (item)
                item.RemoveItem();
        BaseItemList.Clear();
    }

    public virtual void ResetData() { }

    /// <summary>
    /// Shows a screen, loading what is not loaded yet. <paramref name="onDone"/> gets it when it is visible, before it fills
    /// itself with <see cref="BaseUI.SetData"/>.
    /// </summary>
    public virtual void ShowUI<T>(BaseUIInfo info, Action<T>? onDone = null) where T : BaseUI
    {
        var ui = GetBaseUI<T>(info.Type);
        var items = new BaseItem?[info.ItemNames.Count];
        var awaited = items.Length;
        for (var i = 0; i < items.Length; i++)
        {
            var at = i;
            var path = info.ItemNames[i];
            CheckItem<BaseItem>(path, info.IsAsync, item =>
            {
                awaited--;
                if (!item)
                    Log.Error($"Show Item {path} is Null!", this);
                else
                    items[at] = item;
                if (item && !ui && item.Object.Get<T>() is { } found)
                {
                    ui = found;
                    ui.Info = info;
                    BaseUIList[info.Type] = ui;
                }
                if (awaited == 0 && items[^1] && ui)
                    ui.OnShow([.. items.OfType<BaseItem>()], onDone);
            });
        }
    }

    /// <summary>Forgets one screen and destroys those of its items that allow it.</summary>
    public virtual void ClearUI(BaseUIInfo info)
    {
        if (BaseUIList.Remove(info.Type))
            ClearItem(info.ItemNames);
    }

    /// <summary>Closes what this layer shows now.</summary>
    public abstract void CloseUI();

    public virtual void ShowItem(List<string> paths) => Each(paths, "Show", static item => item.ShowItem());
    public virtual void PauseItem(List<string> paths) => Each(paths, "Pause", static item => item.PauseItem());
    public virtual void ResumeItem(List<string> paths) => Each(paths, "Resume", static item => item.ResumItem());
    public virtual void HideItem(List<string> paths) => Each(paths, "Hide", static item => item.HideItem());

    public virtual void ClearItem(List<string> paths)
    {
        foreach (var path in paths)
        {
            if (GetBaseItem(path) is { } item && item.CanDestroy)
            {
                BaseItemList.Remove(path);
                item.RemoveItem();
            }
        }
    }

    void Each(List<string> paths, string action, Action<BaseItem> call)
    {
        foreach (var path in paths)
            if (FindItem(path, action) is var item && item)
                call(item);
    }

    /// <summary>The item of a path, loaded when it is not there yet.</summary>
    protected BaseItem? FindItem(string path, string action)
    {
        var found = GetBaseItem(path);
        if (!found)
            CheckItem<BaseItem>(path, false, item => found = item);
        if (found)
            return found;
        Log.Error($"{action} Item is Null!", this);
        return null;
    }

    [NeverDestroyed]
    public BaseUI? GetBaseUI(UIType type) => GetBaseUI<BaseUI>(type);

    /// <summary>The loaded screen of this type, when it is of this class.</summary>
    [NeverDestroyed]
    public T? GetBaseUI<T>(UIType type) where T : BaseUI
    {
        if (!BaseUIList.TryGetValue(type, out var ui))
            return null;
        if (ui)
            return ui as T;
        BaseUIList.Remove(type);
        return null;
    }

    [NeverDestroyed]
    public BaseItem? GetBaseItem(string path) => BaseItemList.GetValueOrDefault(path) is var item && item ? item : null;

    /// <summary>Passes the item of a path to the callback, and loads and caches it first when necessary.</summary>
    public void CheckItem<T>(string path, bool isAsync, Action<T?>? onDone) where T : BaseItem
    {
        if (BaseItemList.TryGetValue(path, out var known))
        {
            onDone?.Invoke(known as T);
            return;
        }
        LoadUIItem<T>(path, isAsync, item =>
        {
            BaseItemList.Add(path, item);
            onDone?.Invoke(item);
        });
    }

    /// <summary>Instantiates an item. Of several background requests for one path, only the first is answered.</summary>
    /// <exception cref="InvalidOperationException">There is no such template, or it lacks the component.</exception>
    public void LoadUIItem<T>(string path, bool isAsync, Action<T> onDone) where T : BaseItem
    {
        if (!isAsync)
        {
            onDone(InsUIItem(Checked(UResources.Load<SceneObject>(path))));
            return;
        }
        if (LoadingList.Contains(path))
            return;
        LoadingList.Add(path);
        UResources.LoadAsync<SceneObject>(path, template =>
        {
            LoadingList.Remove(path);
            onDone(InsUIItem(Checked(template)));
        });

        T Checked(SceneObject? template) => template && template.Get<T>() is { } item ? item
            : throw new InvalidOperationException($"There is no {typeof(T).Name} at {path}");
    }

    public T InsUIItem<T>(T template) where T : BaseItem => UI.Copy(template.Object, Place).Get<T>()!;
}
