using System.Collections;
using Game;

namespace GameUI;

/// <summary>
/// The map on which the hero walks while a ring task runs. Its pages form a ring. A short task leads to the next point of the page,
/// a long one over the page's edge to the first point of the next page.
/// </summary>
public sealed class RingTaskMap : Singleton<RingTaskMap>
{
    const int Pages = 6;
    const int Points = 4;
    const string DefaultModel = "jianke";
    const float Facing = 120;
    const float SlideTime = .2f;

    public RectPlace rawImagePlayer;
    public Place TransClouds;
    public RingTaskCharacterShow characterShow;

    /// <summary>The content that scrolls sideways; it is twice as wide as its parent.</summary>
    public RectPlace MapPos;

    /// <summary>The templates of the pages' pictures.</summary>
    public SceneObject[] Maps = [];

    /// <summary>Where the hero enters and leaves a page.</summary>
    public Place mapStartPos;
    public Place mapEndPos;
    public List<RingTaskMapItem> ringTaskMapItems = [];
    public Action? ringTaskReached;

    readonly Dictionary<string, CharacterUIShow> dictHeros = [];
    readonly Dictionary<int, SceneObject> dictMaps = [];
    CharacterUIShow curRingtaskHero;
    Routine? walk;
    int startPosNum;
    int endPosNum;
    int mapIndex;

    /// <summary>Whether the task crosses to the next page.</summary>
    bool isChangeMap;

    /// <summary>False from the end of a crossing, when <see cref="mapIndex"/> has moved on, until the task is over.</summary>
    bool isInCurMap = true;

    int NextMapIndex => (mapIndex + 1) % Pages;

    protected override void OnCreated()
    {
        base.OnCreated();
        Init();
    }

    public void Init()
    {
        foreach (var (i, page) in ringTaskMapItems.Index())
            page.SetData(Client.Campaign.GetChapter(CampaignType.Normal, Points * i));
        rawImagePlayer.ToFront();
        TransClouds.ToFront();
        isInCurMap = Client.RingTask.ReadIsInCurMap();
    }

    public void SetData(RingTaskInfo? info)
    {
        ReadPosData();
        ShowMap(mapIndex);
        ShowHero();
        StopWalking();
        PlaceHero(GetIndexPos(info is { State: RingTaskState.Completed } && !HasMovedOn(info) ? endPosNum : startPosNum));
        if (info != null)
            StartRingTask(info);
    }

    /// <summary>The names of the walk's start and end.</summary>
    public string[] GetMapName() => [ringTaskMapItems[mapIndex].GetPosName(startPosNum), ringTaskMapItems[mapIndex].GetPosName(endPosNum)];

    /// <summary>The names of the next page's first two points.</summary>
    public string[] GetNextMapName() => [ringTaskMapItems[NextMapIndex].GetPosName(0), ringTaskMapItems[NextMapIndex].GetPosName(1)];

    /// <summary>The task's description, with the name of the place that it leads to.</summary>
    public string Describe(RingTaskData task)
    {
        var destination = task.Time >= Client.RingTask.ChangeMapTime && isInCurMap ? GetNextMapName()[0] : GetMapName()[1];
        return TextEx.ParseChar(task.Description.Replace("$", destination));
    }

    void StartRingTask(RingTaskInfo task)
    {
        isChangeMap = task.Duration >= Client.RingTask.ChangeMapTime;
        if (task.State == RingTaskState.Completed)
        {
            if (Client.Bag.IsBagRoomsEnough(task.NowTaskReward()))
                FinishNow(task);
            return;
        }
        if (!task.IsRunning)
        {
            SetInCurMap(true);
            endPosNum = (startPosNum + 1) % Points;
        }
        if (isChangeMap && isInCurMap)
        {
            ChangeMap(task);
            return;
        }
        WritePosData();
        WalkLeg(GetIndexPos(startPosNum), GetIndexPos(endPosNum), task.Duration, task.RemainSecs, () => ringTaskReached?.Invoke());
    }

    /// <summary>Splits the time between the two pages by the distances to walk on them.</summary>
    void ChangeMap(RingTaskInfo task)
    {
        var start = GetIndexPos(startPosNum);
        var exit = mapEndPos.LocalPosition;
        var entry = mapStartPos.LocalPosition;
        var end = ringTaskMapItems[NextMapIndex].GetPos(0);
        var thisMapTime = task.Duration * (exit.X - start.X) / (exit.X - start.X + end.X - entry.X);
        var nextMapTime = task.Duration - thisMapTime;
        endPosNum = 0;
        if (task.RemainSecs > nextMapTime)
            WalkLeg(start, exit, thisMapTime, task.RemainSecs - nextMapTime, WalkOnNextMap);
        else
            WalkOnNextMap();

        void WalkOnNextMap()
        {
            ShowMap(NextMapIndex);
            WalkLeg(entry, end, nextMapTime, task.RemainSecs, () =>
            {
                mapIndex = NextMapIndex;
                SetInCurMap(false);
                WritePosData();
                ringTaskReached?.Invoke();
            });
        }
    }

    /// <summary>A task whose reward was refused is shown as completed again.</summary>
    static bool HasMovedOn(RingTaskInfo task) => Client.RingTask.LastWalk == task.StartTime;

    /// <summary>Puts the hero on the task's point, which becomes the start of the next walk.</summary>
    public void FinishNow(RingTaskInfo task)
    {
        if (HasMovedOn(task))
            return;
        Client.RingTask.LastWalk = task.StartTime;
        ReadPosData();
        if (isChangeMap)
        {
            endPosNum = 0;
            if (isInCurMap)
            {
                mapIndex = NextMapIndex;
                PlaceHero(mapStartPos.LocalPosition);
            }
        }
        isChangeMap = false;
        SetInCurMap(true);
        ShowMap(mapIndex);
        MoveHero(rawImagePlayer.LocalPosition, GetIndexPos(endPosNum), SlideTime, null);
        startPosNum = endPosNum;
        endPosNum = (endPosNum + 1) % Points;
        WritePosData();
    }

    /// <summary>Puts the hero where the elapsed time has brought them, and walks the rest of the way.</summary>
    void WalkLeg(Vector3 start, Vector3 end, float duration, float remaining, Action onDone)
    {
        var walked = duration > 0 ? Math.Clamp(1 - remaining / duration, 0, 1) : 1;
        MoveHero(Maths.Blend(start, end, walked), end, remaining, onDone);
    }

    void MoveHero(Vector3 startPos, Vector3 endPos, float moveTime, Action? onDone)
    {
        StopWalking();
        SetRunning(true);
        curRingtaskHero.Place.LocalAngles = new(0, endPos.X >= startPos.X ? Facing : -Facing, 0);
        walk = StartRoutine(Walk(startPos, endPos, moveTime, onDone));
    }

    IEnumerator Walk(Vector3 startPos, Vector3 endPos, float time, Action? onDone)
    {
        var startedAt = Client.System.NowTimeStamp;
        var dur = 0f;
        do
        {
            // The server's clock goes on while the game is suspended, and the hero catches up with it.
            dur = Math.Max(dur + Time.RealDelta, Client.System.NowTimeStamp - startedAt - 1);
            PlaceHero(Maths.Blend(startPos, endPos, dur < time ? dur / time : 1));
            yield return null;
        }
        while (dur < time);
        walk = null;
        SetRunning(false);
        onDone?.Invoke();
    }

    void StopWalking()
    {
        if (walk != null)
            StopRoutine(walk);
        walk = null;
        SetRunning(false);
    }

    void SetRunning(bool isRunning)
    {
        var animator = curRingtaskHero.characterState.animator;
        animator.Set("run", isRunning);
        animator.Set("idle", !isRunning);
    }

    void PlaceHero(Vector3 position)
    {
        rawImagePlayer.LocalPosition = position;
        UpadateMapPos();
    }

    /// <summary>Scrolls the hero into the middle, as far as the page's edges allow.</summary>
    void UpadateMapPos()
    {
        var half = MapPos.Width * .5f;
        var x = half + ((RectPlace)MapPos.Parent!).Width * .5f - rawImagePlayer.AnchoredPosition.X;
        MapPos.AnchoredPosition = new(Math.Clamp(x, 0, half), MapPos.AnchoredPosition.Y);
    }

    void ShowMap(int index)
    {
        if (!dictMaps.ContainsKey(index))
        {
            dictMaps[index] = Maps[index].Clone(ringTaskMapItems[index].Place);
            dictMaps[index].Place.ToBack();
        }
        foreach (var (i, page) in ringTaskMapItems.Index())
            page.Object.Active = i == index;
    }

    void ShowHero()
    {
        var modelName = Client.Me.Figure?.Data.Prefab ?? DefaultModel;
        if (!dictHeros.TryGetValue(modelName, out var model))
        {
            dictHeros[modelName] = model = characterShow.Load(modelName);
            model.Place.LocalAngles = new(0, Facing, 0);
        }
        if (curRingtaskHero && curRingtaskHero != model)
            curRingtaskHero.Object.Active = false;
        curRingtaskHero = model;
        model.Object.Active = true;
    }

    Vector3 GetIndexPos(int index) => ringTaskMapItems[mapIndex].GetPos(index);

    void SetInCurMap(bool value)
    {
        isInCurMap = value;
        Client.RingTask.SaveIsInCurMap(value);
    }

    void ReadPosData()
    {
        var stored = Client.RingTask.ReadPosData();
        startPosNum = stored[0];
        endPosNum = stored[1];
        mapIndex = stored[2];
    }

    void WritePosData() => Client.RingTask.SavePosData(startPosNum, endPosNum, mapIndex);
}
