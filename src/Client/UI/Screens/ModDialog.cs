using System.Collections;
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The layer of full-screen menus and of the dialogs over them. It keeps a navigation stack, and closing goes back one level.</summary>
public class ModDialog() : UIModule(1)
{
    /// <summary>Sorting orders between one dialog and the next, for the effects that stand between them.</summary>
    public const int OrderStep = 100;

    /// <summary>The navigation history. Its top level is on the screen.</summary>
    public Stack<UIStack> DialogStack { get; } = [];

    /// <summary>The canvases of the menu, the first dialog, the second …</summary>
    public List<Place> DialogLaysers { get; } = [];

    /// <summary>What the menu on the screen was opened for. Read and write it through <see cref="Purpose{T}"/>.</summary>
    internal Dictionary<object, object?> Purposes { get; private set; } = [];

    /// <summary>Raised with the previous and the current level when the player returns to a screen.</summary>
    public event Action<UIStack, UIStack>? OnBack;

    /// <summary>Raised with the previous and the current level when a screen has opened.</summary>
    public event Action<UIStack, UIStack>? OnShow;

    public UIStack CurrentStack
    {
        get
        {
            if (DialogStack.Count == 0)
                DialogStack.Push(new());
            return DialogStack.Peek();
        }
    }

    public UIType CurrentMenu => CurrentStack.Menu;
    public UIType CurrentDialog => CurrentStack.Dialog;

    /// <summary>Whether it is the current menu, or, without <paramref name="isCurrent"/>, one that lies below it.</summary>
    public bool HasMenuType(UIType type, bool isCurrent) =>
        isCurrent ? type == CurrentMenu : type != CurrentMenu && DialogStack.Any(level => level.Menu == type);

    /// <param name="onDone">Fills a dialog. A menu fills itself in <see cref="BaseUI.SetData"/>, because it may be made anew below a dialog.</param>
    public override void ShowUI<T>(BaseUIInfo info, Action<T>? onDone = null) => ShowUI(info, static () => { }, onDone);

    /// <param name="setPurpose">Sets what the menu is opened for, before its widgets are shown.</param>
    /// <exception cref="ArgumentException">A menu was to be filled from outside.</exception>
    public void ShowUI<T>(BaseUIInfo info, Action setPurpose, Action<T>? onDone = null) where T : BaseUI
    {
        if (info.SortIndex >= 0 && onDone != null)
            throw new ArgumentException($"{typeof(T).Name} is a menu and has to fill itself in SetData.", nameof(onDone));
        if (BaseUIInfo.Get(CurrentDialog) is { IsHeld: true })
            CloseUI();
        if (CurrentStack.IsLeft)
            CloseNews(info.Type);
        var last = CurrentStack;
        var now = ShowStack(last, info);
        if (info.SortIndex < 0)
            now.Fillings[info.Type] = ui => onDone?.Invoke((T)ui);
        foreach (var type in last.GetDiffStack(now).GetTypeList())
        {
            if (GetBaseUI<DialogUI>(type) is { } hidden)
            {
                last.States[type] = new(hidden);
                hidden.HideUI();
            }
        }

        Purposes = now.Purposes;
        setPurpose();
        base.ShowUI<T>(info, ui =>
        {
            ui.Opening = now.OpeningOf(info.Type);
            onDone?.Invoke(ui);
            Put(ui, GetLayer(now.DialogList.Count));
            var types = now.GetTypeList();
            for (var i = 0; i < types.Count - 1; i++)
                if (GetBaseUI(types[i]) is { } below)
                    below.PauseUI();
            OnShow?.Invoke(last, now);
        });
        TellEntered(info.Type);
    }

    /// <summary>
    /// The player goes to another screen from here. When it opens, the news that lie on the way back close, and so does an earlier
    /// opening of the same dialog.
    /// </summary>
    public void Leave() => CurrentStack.IsLeft = true;

    void CloseNews(UIType next)
    {
        while (DialogStack.Count > 1 && CurrentStack.DialogList.Exists(type => type == next || BaseUIInfo.Get(type) is { IsNews: true }))
            CloseUI();
    }

    /// <summary>Takes levels out of the way back. The one on the screen stays.</summary>
    internal void Forget(Predicate<UIStack> isObsolete)
    {
        List<UIStack> kept = [.. DialogStack.Where(level => level == CurrentStack || !isObsolete(level)).Reverse()];
        DialogStack.Clear();
        kept.ForEach(DialogStack.Push);
    }

    /// <summary>Pushes and returns the level that shows this screen.</summary>
    public UIStack ShowStack(UIStack last, BaseUIInfo info)
    {
        UIStack now;
        if (info.SortIndex < 0)
            now = new(last) { Dialog = info.Type };
        else
            now = new(info.Type) { Purposes = new(last.Purposes) };
        if (info.IsChangeStack && DialogStack.Count > 1)
            DialogStack.Pop();
        if (info.IsInBottomStack)
            DialogStack.Clear();
        DialogStack.Push(now);
        return now;
    }

    /// <summary>Lets all that is visible show what has changed meanwhile.</summary>
    public void Refresh()
    {
        var types = CurrentStack.GetTypeList();
        foreach (var below in types.SkipLast(1))
            GetBaseUI<DialogUI>(below)?.ShowChanges();
        GetBaseUI(types[^1])?.Renew();
    }

    /// <summary>Goes back one step; the first menu stays.</summary>
    public override void CloseUI()
    {
        if (DialogStack.Count < 2)
            return;
        var now = DialogStack.Pop();
        var last = CurrentStack;
        var kept = last.GetTypeList();
        foreach (var type in now.GetDiffStack(last).GetTypeList())
        {
            if (!kept.Contains(type) && GetBaseUI(type) is { } closed)
            {
                closed.HideUI();
                ClearUI(closed.Info);
            }
        }
        Restore(now, last, (ui, layer, isTop) =>
        {
            Put(ui, layer);
            Resume(ui, isTop, now, last);
        });
    }

    /// <summary>Closes a dialog or a menu if it is still on top. Reply handlers use it, because the player may have closed it meanwhile.</summary>
    public void CloseDialog(UIType type)
    {
        if (CurrentStack.GetTypeList()[^1] == type)
            CloseUI();
    }

    /// <summary>Closes everything above the current menu.</summary>
    public void CloseDialogs()
    {
        for (var menu = CurrentMenu; CurrentMenu == menu && CurrentDialog != UIType.None;)
            CloseUI();
    }

    /// <summary>Goes back to the latest level that is like one of these, or to the first menu.</summary>
    public void UIBackTo(params UIStack[] stacks)
    {
        var now = CurrentStack;
        var target = GetLikeStack(stacks);
        foreach (var type in now.GetDiffStack(target).GetTypeList())
            if (GetBaseUI(type) is { } hidden)
                hidden.HideUI();
        Restore(now, target, static (ui, _, isTop) =>
        {
            if (isTop)
                ui.ResumeUI();
            else
                ui.PauseUI();
        });
    }

    /// <summary>Shows the screens of a level again with what they were opened for, and reloads those that were unloaded.</summary>
    void Restore(UIStack now, UIStack target, Action<BaseUI, Place, bool> show)
    {
        Purposes = target.Purposes;
        target.IsLeft = false;
        var types = target.GetTypeList();
        for (var i = 0; i < types.Count; i++)
        {
            var (layer, isTop) = (GetLayer(i), i == types.Count - 1);
            if (GetBaseUI(types[i]) is { } ui)
            {
                var isOfOther = ui.Opening != target.OpeningOf(types[i]);
                if (isOfOther)
                    target.Fill(ui);
                show(ui, layer, isTop);
                if (isOfOther)
                    ui.SetData();
            }
            else if (BaseUIInfo.Get(types[i]) is { } info)
            {
                base.ShowUI<BaseUI>(info, made =>
                {
                    target.Fill(made);
                    Put(made, layer);
                });
                if (GetBaseUI(types[i]) is { } again)
                {
                    Resume(again, isTop, now, target);
                    if (target.States.Remove(types[i], out var state))
                        state.PutBack(again);
                }
            }
            else
                continue;
            TellEntered(types[i]);
        }
    }

    void Resume(BaseUI ui, bool isTop, UIStack now, UIStack target)
    {
        if (!isTop)
        {
            ui.PauseUI();
            return;
        }
        ui.ResumeUI();
        OnBack?.Invoke(now, target);
    }

    /// <summary>
    /// Pops levels until one matches a wanted level. Levels without dialogs match by their menu, the others by their top dialog.
    /// </summary>
    public UIStack GetLikeStack(IEnumerable<UIStack> stacks)
    {
        while (DialogStack.Count > 1)
        {
            var top = CurrentStack;
            foreach (var wanted in stacks)
                if (wanted.Dialog == top.Dialog && (wanted.Dialog != UIType.None || wanted.Menu == top.Menu))
                    return top;
            DialogStack.Pop();
        }
        return CurrentStack;
    }

    /// <summary>Unloads all screens after a battle, and reloads those of the wanted level one frame later.</summary>
    public void BackToMainMenu(params UIStack[] stacks) => BackToMainMenu(stacks, null);

    /// <param name="onDone">Called when the level is back. A screen that is opened any earlier is closed again.</param>
    public void BackToMainMenu(UIStack[] stacks, Action? onDone)
    {
        base.ClearUI();
        StartRoutine(Back());

        IEnumerator Back()
        {
            yield return Wait.Frame;
            UIBackTo(stacks);
            onDone?.Invoke();
        }
    }

    /// <summary>Pauses a screen's items and moves them to its layer, because the screen above may have taken shared ones.</summary>
    public void PauseItem(List<string> paths, Place parent) => Each(paths, parent, "Pause", static item => item.PauseItem());
    public void ResumeItem(List<string> paths, Place parent) => Each(paths, parent, "Resume", static item => item.ResumItem());

    void Each(List<string> paths, Place parent, string action, Action<BaseItem> call)
    {
        for (var i = 0; i < paths.Count; i++)
        {
            if (FindItem(paths[i], action) is var item && item)
            {
                call(item);
                Put(item, parent, i);
            }
        }
    }

    /// <summary>The canvas of a position: 0 is the menu's, each dialog above has the next.</summary>
    public Place GetLayer(int index)
    {
        while (DialogLaysers.Count <= index)
        {
            var number = DialogLaysers.Count;
            var layer = SceneObject.NewRect($"{number}", Place);
            layer.Layer = Object.Layer;
            (layer.Rect!.AnchorMin, layer.Rect.AnchorMax, layer.Rect.SizeOffset) = (Vector2.Zero, Vector2.One, Vector2.Zero);
            layer.Place.Index = number;
            var canvas = layer.Add<Canvas>();
            canvas.SortingLayer = Object.GetAbove<Canvas>()?.SortingLayer ?? 0;
            canvas.Order = number * OrderStep;
            canvas.OwnOrder = true;
            DialogLaysers.Add(layer.Place);
        }
        return DialogLaysers[index];
    }

    public override void ClearUI()
    {
        base.ClearUI();
        DialogStack.Clear();
    }

    public override void ResetData()
    {
        base.ResetData();
        DialogStack.Clear();
        Purposes = [];
        OnBack = OnShow = null;
    }

    /// <summary>Moves an item to a layer. It keeps its margins, so it stands where its template says.</summary>
    internal static void Put(BaseItem item, Place layer, int? index = null)
    {
        if (item.Place.Parent != layer)
            FocusManager.Ins.UpdateList(); // A dialog that was open already may now lie on top.
        item.Place.SetParent(layer, keepWorld: false);
        if (index is { } at)
            item.Place.Index = at;
    }

    static void TellEntered(UIType type) => Client.EventMgr.SendEvent(EventEnum.UI_EnterDialog, type);
}
