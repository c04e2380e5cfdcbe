using System.Collections;

namespace GameUI;

/// <summary>
/// A virtual list on a scroll view's content. It creates only the visible cells and a few spares, and recycles them while scrolling;
/// the first and last lines keep their own cells. A screen names the cell type, calls <see cref="setData(IList, Action?)"/> for what
/// the player has opened or filtered, and <see cref="Refill"/> when that has changed. Its quirks stay,
/// because scripts rely on them.
/// </summary>
public class LoopListContent : Component, IUpToDate
{
    /// <summary>Whether rows follow each other downwards or columns to the right.</summary>
    public ListDirection listDirection = ListDirection.Vertical;

    /// <summary>The distance from one cell to the next.</summary>
    public float cellHeight = 100, cellWidth = 100;

    /// <summary>Cells in a line.</summary>
    public int rowCount = 1;
    public SplitLine[] splitLines = [];

    /// <summary>Spare lines beyond each edge of the view.</summary>
    public int dumpItemN = 1;
    public ListItemName item;

    /// <summary>Whether cells are built over several frames, each with its animation, or all at once.</summary>
    public bool IsIEnumerator = true;

    /// <summary>Where the first line begins, up or right.</summary>
    public float offset;

    /// <summary>Whether the view's length comes from <see cref="PanelLength"/> rather than its rectangle.</summary>
    public bool isFixedRect;

    /// <summary>The seconds per line while cells are built, and the largest number of cells that share that time.</summary>
    public float eachTime = .02f, maxSpeedCount = 4;

    /// <summary>The cells of the first line, those that are recycled, and those of the last line.</summary>
    readonly List<BaseLoopListItem> cells = [];
    readonly Dictionary<ListItemName, List<BaseLoopListItem>> spares = [];
    readonly List<SceneObject> splitLineList = [];
    ScrollView? scrollView;
    RectPlace? panel, content;
    UIEffectDialog? effectDialog;
    IList? dataList;
    Action? OnDone;
    ListItemName shownItem;
    Vector2 anchors;
    Vector3 initPos;
    float panelLength;
    int itemN, contentItemN, lines, _index;

    /// <summary>The dialog around the list has opened. No cell appears before that.</summary>
    bool isShow;

    /// <summary>Whether the present cells are built over several frames.</summary>
    bool isStepwise;

    /// <summary>How far the list is to be scrolled once it is built, when the player had scrolled it before.</summary>
    float? keptPlace;

    /// <summary>Whether the cells have been recycled at least once since the data was set.</summary>
    public bool IsReady { get; private set; }

    /// <summary>Whether no building is under way or still to come. A building that the hidden list interrupts goes on when it is enabled.</summary>
    public bool IsBuilt { get; private set; }

    public float PanelLength
    {
        get => isFixedRect || !panel ? panelLength : LengthOf(panel);
        set => panelLength = value;
    }

    /// <summary>How far the list is scrolled: the content's coordinate along the list.</summary>
    public float BarValue
    {
        get => GetDataLength() < 1 || !content ? 0 : IsVertical ? content.LocalPosition.Y : content.LocalPosition.X;
        set
        {
            if (content)
                content.LocalPosition = IsVertical ? content.LocalPosition with { Y = value } : content.LocalPosition with { X = value };
        }
    }

    /// <summary>The first cell that is not scrolled away.</summary>
    public BaseLoopListItem? BarValueItem => cells.Find(cell => Along(cell.Place.LocalPosition) >= Scrolled);

    /// <summary>Gets the first visible line. Setting it scrolls to the entry with that index.</summary>
    public int Index
    {
        get => _index;
        set
        {
            if (dataList is null || !IsBuilt || !content)
                return;
            _index = Math.Min(Math.Max(0, value), dataList.Count - contentItemN);
            ScrollTo(_index < value ? float.MaxValue : MathF.Floor(_index * Pitch / rowCount));
        }
    }

    bool IsVertical => listDirection == ListDirection.Vertical;
    float Pitch => IsVertical ? cellHeight : cellWidth;

    /// <summary>The number of lines whose cells are recycled.</summary>
    int Recycled => (cells.Count - 1) / rowCount - 1;

    /// <summary>The distance that is scrolled away.</summary>
    internal float Scrolled => IsVertical ? BarValue : -BarValue;

    protected override void OnStarted() => init();

    protected override void OnEnabled()
    {
        if (GetDataLength() < 1)
            return;
        if (!IsBuilt)
            StartRoutine(setList());
        Follow();
    }

    protected override void OnLateFrame()
    {
        if (!IsBuilt || Recycled < 1 || GetDataLength() < 1)
            return;
        _index = Math.Min(Math.Max(0, (int)MathF.Floor(LineAt(Scrolled))), dataList!.Count - contentItemN);
        setPosition();
        IsReady = true;
    }

    protected override void OnDestroyed() => ClearData();

    /// <summary>Shows these entries from the start. An empty list removes the cells and does not call <paramref name="onDone"/>.</summary>
    public void setData(IList list, Action? onDone = null)
    {
        if (dataList is not null)
            keptPlace = 0;
        Fill(list, IsIEnumerator, onDone);
    }

    /// <summary>Shows these entries instead of the present ones. The list stays where the player has scrolled it, and no cell arrives twice.</summary>
    public void Refill(IList list, Action? onDone = null)
    {
        keptPlace ??= Scrolled;
        Fill(list, IsIEnumerator && !IsBuilt, onDone);
    }

    /// <summary>Scrolls a list that has been made anew to where the player had left it, as soon as it is filled.</summary>
    internal void ReturnTo(float distance)
    {
        if (cells.Count > 0 && IsBuilt)
            ScrollTo(distance);
        else
            (keptPlace, isStepwise) = (distance, false);
    }

    void Fill(IList list, bool inSteps, Action? onDone)
    {
        init();
        ClearData();
        if (list.Count == 0 || !content)
            return;
        dataList = list;
        InitRect();
        if (item == ListItemName.None)
        {
            Log.Error("item is Null", this);
            return;
        }

        contentItemN = (int)MathF.Abs(MathF.Ceiling(PanelLength / Pitch));
        var gap = lines * rowCount - list.Count;
        itemN = Math.Min(rowCount * (contentItemN + 2 * dumpItemN + 2) - gap, list.Count);
        IsBuilt = IsReady = false;
        isStepwise = inSteps && keptPlace is not > 0;
        shownItem = item;
        OnDone = onDone;
        if (Object.ActiveInTree)
            StartRoutine(setList());
    }

    /// <param name="_isIenum">See <see cref="IsIEnumerator"/>.</param>
    public void setData(IList list, bool _isIenum, Action? onDone = null)
    {
        IsIEnumerator = _isIenum;
        setData(list, onDone);
    }

    /// <summary>Removes all cells but keeps the data and the scroll position.</summary>
    public void ClearData()
    {
        // A build that is cut short here must not start again when the list is enabled.
        StopRoutine();
        IsBuilt = true;
        OnDone = null;
        cells.RemoveAll(static cell => !cell);
        foreach (var cell in cells)
            cell.Object.Active = false;
        spares.Opt(shownItem).InsertRange(0, cells); // A refill then gives each place its own cell again, and the focus stays where it is.
        cells.Clear();
        foreach (var split in splitLineList)
            if (split)
                split.Destroy();
        splitLineList.Clear();
    }

    /// <summary>Refreshes all cells from their entries.</summary>
    public void RefreshItemData()
    {
        foreach (var cell in MiddleCellsFirst())
            cell.RefreshData();
    }

    void IUpToDate.ShowChanges() => RefreshItemData();

    /// <summary>Returns the live cells, which are the visible ones and a few spares.</summary>
    public BaseLoopListItem[] GetItemList() => [.. cells];

    public int GetDataLength() => dataList?.Count ?? 0;

    /// <summary>The cell of an entry, in lists that are so short that each entry has one.</summary>
    public BaseLoopListItem? GetItem(int index) => cells.Find(cell => cell.itemIndex == index);

    /// <summary>The order in which cells hear of something: those that are recycled, the first line, the last line.</summary>
    BaseLoopListItem[] MiddleCellsFirst()
    {
        var (first, middle) = (Math.Min(rowCount, cells.Count), Math.Max(Recycled, 0) * rowCount);
        return [.. cells[first..(first + middle)], .. cells[..first], .. cells[(first + middle)..]];
    }

    /// <summary>Finds the view and the dialog around the list.</summary>
    void init()
    {
        if (content)
            return;
        scrollView = Place.Parent is var above && above ? above.Object.Get<ScrollView>() : null;
        if (!scrollView)
            Log.Error("UIScrollView CONTENT IS WRONG LOCATION!!!!", this);
        else if (scrollView.Place is not RectPlace view)
            Log.Error("UIPANEL IS NULL!!!!", this);
        else if (Place is not RectPlace own)
            Log.Error("CONTENT IS NULL!!!!", this);
        else
            (panel, content) = (view, own);
        Place.LocalPosition = Vector3.Zero;
        effectDialog = Object.GetAbove<UIEffectDialog>(hidden: true);
        Follow();
    }

    /// <summary>Subscribes to the dialog's animation, which drops some listeners each time it is hidden.</summary>
    void Follow()
    {
        if (!effectDialog)
            return;
        effectDialog.onDone -= OnShown;
        effectDialog.onDone += OnShown;
        effectDialog.beforClose -= ClearData;
        effectDialog.beforClose += ClearData;
    }

    void OnShown() => isShow = true;

    /// <summary>Makes the content as large as all cells and separators together.</summary>
    void InitRect()
    {
        lines = (dataList!.Count + rowCount - 1) / rowCount;
        var length = lines * Pitch;
        foreach (var split in splitLines)
            length += RoomOf(split);
        anchors = IsVertical ? new(.5f, 1) : new(0, .5f);
        initPos = IsVertical ? new(cellWidth * (1 - rowCount) * .5f, offset) : new(offset, cellHeight * (rowCount - 1) * .5f);
        content!.AnchorMin = content.AnchorMax = content.Pivot = panel!.Pivot = anchors;
        content.Size = IsVertical ? new(rowCount * cellWidth, length) : new(length, rowCount * cellHeight);
    }

    IEnumerator setList()
    {
        scrollView!.Stop();
        content!.LocalPosition = Vector3.Zero;
        if (isStepwise)
            yield return null;
        while (!isShow && effectDialog && effectDialog.IsPlaying)
            yield return null;

        if (splitLineList.Count == 0)
            for (var i = 0; i < splitLines.Length; i++)
                if (splitLines[i].isShow)
                    AddSplitLine(i);

        for (var due = Time.RealNow; cells.Count < itemN;)
        {
            if (cells.Count == 0 && isStepwise)
                content.LocalPosition = Vector3.Zero;
            AddCell();
            due += eachTime / Math.Min(rowCount, maxSpeedCount);
            while (isStepwise && Time.RealNow < due)
                yield return null;
        }

        foreach (var cell in MiddleCellsFirst())
            cell.OnStopedList();
        IsBuilt = true;
        if (keptPlace is > 0 and var place)
            ScrollTo(place);
        keptPlace = null;
        if (isStepwise)
            yield return null;
        var done = OnDone;
        OnDone = null;
        done?.Invoke();
    }

    void AddSplitLine(int index)
    {
        var split = splitLines[index];
        var path = "UI/Item/" + split.obj;
        var made = Copy(UResources.Load<SceneObject>(path), path);
        Fit(made, content!.Size);
        made.Place.LocalPosition = split.pos;
        splitLineList.Add(made);
        if (!string.IsNullOrEmpty(split.data) && made.Get<BaseLoopListItem>() is { } cell)
            cell.OnSetItemData(index, split.data);
    }

    void AddCell()
    {
        var (line, place) = (cells.Count / rowCount, cells.Count % rowCount);
        var cell = TakeCell();
        cells.Add(cell);
        Bind(cell, line == (itemN - 1) / rowCount ? lines - 1 : line, place);
    }

    BaseLoopListItem TakeCell()
    {
        if (spares.Opt(shownItem) is [var spare, ..] unused)
        {
            unused.RemoveAt(0);
            spare.SetEffect(isStepwise);
            spare.Object.Active = true;
            return spare;
        }

        var path = "UI/Item/" + shownItem;
        var template = UResources.Load<SceneObject>(path);
        var model = template ? template.Get<BaseLoopListItem>() : null;
        if (!model)
            throw new InvalidOperationException($"There is no cell at {path}");
        // A copy starts its animation while it is created, so the mode is set on the template first.
        var designed = model.mode;
        model.SetEffect(isStepwise);
        var cell = Copy(template!, path).Get<BaseLoopListItem>()!;
        model.mode = designed;
        Fit(cell.Object, new(cellWidth, cellHeight));
        return cell;
    }

    SceneObject Copy(SceneObject? template, string path) =>
        template ? UI.Copy(template, Place) : throw new InvalidOperationException($"There is no template {path}");

    /// <summary>Anchors a new object at the start of the content. A stretched object gets the size of its cell.</summary>
    void Fit(SceneObject made, Vector2 room)
    {
        var rect = made.Rect;
        if (!rect)
            return;
        rect.SizeOffset += (rect.AnchorMax - rect.AnchorMin) * room;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = anchors;
    }

    void Bind(BaseLoopListItem cell, int line, int place)
    {
        var along = StartOf(line);
        cell.Place.LocalPosition = IsVertical
            ? new(initPos.X + place * cellWidth, -along)
            : new(along, initPos.Y - place * cellHeight);
        var index = Math.Clamp(line * rowCount + place, 0, dataList!.Count - 1);
        cell.itemIndex = index;
        cell.OnSetItemData(index, dataList[index]);
    }

    /// <summary>Scrolls this far from the start, and never beyond the end.</summary>
    void ScrollTo(float distance)
    {
        var to = Math.Clamp(distance, 0, Math.Max(0, LengthOf(content!) - LengthOf(panel!)));
        BarValue = IsVertical ? to : -to;
    }

    /// <summary>Moves the recycled cells to the lines around the middle of the view.</summary>
    void setPosition()
    {
        var middle = LineAt(Scrolled + (PanelLength - Pitch) / 2);
        var first = Math.Clamp((int)MathF.Ceiling(middle - Recycled / 2f), 1, lines - 1 - Recycled);
        for (var number = 0; number < Recycled * rowCount; number++)
        {
            // Cells move by whole rings of lines.
            var ahead = (number / rowCount + 1 - first) % Recycled;
            var line = first + (ahead < 0 ? ahead + Recycled : ahead);
            var cell = cells[rowCount + number];
            if (cell.itemIndex / rowCount != line)
                Bind(cell, line, number % rowCount);
        }
    }

    /// <summary>How far from the content's start a line begins, behind the separators before it.</summary>
    float StartOf(int line)
    {
        var at = Along(initPos) + line * Pitch;
        foreach (var split in splitLines)
            if (split.isShow && at >= Along(split.pos))
                at += RoomOf(split);
        return at;
    }

    /// <summary>Returns the fractional line at a distance from the content's start, not counting separators.</summary>
    float LineAt(float distance)
    {
        var along = distance;
        foreach (var split in splitLines)
            if (split.isShow && distance > Along(split.pos))
                along -= Math.Min(RoomOf(split), distance - Along(split.pos));
        return (along - Along(initPos)) / Pitch;
    }

    float Along(Vector3 position) => IsVertical ? -position.Y : position.X;
    float LengthOf(RectPlace rect) => IsVertical ? rect.Height : rect.Width;
    float RoomOf(SplitLine split) => IsVertical ? split.height : split.width;
}
