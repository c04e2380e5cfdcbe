using System.Collections;

namespace GameUI;

/// <summary>
/// The cards of a floor. The player picks one of the three cards ahead; when its event lets him pass, the board slides until that
/// column is in the middle and the next row is in front.
/// </summary>
public sealed class MazeChallenge : Singleton<MazeChallenge>
{
    /// <summary>How many columns to each side of the player are shown.</summary>
    const int ColumnsInSight = 2;

    /// <summary>The distances between the middles of neighbouring cards.</summary>
    public float Xgap;
    public float Ygap;

    /// <summary>How much smaller and darker each row is than the one before it.</summary>
    public float scaleFactor;
    public float colorFactor = .1f;
    public int maxShowRow;

    /// <summary>The seconds between two rows of the first deal, and of a card's fall.</summary>
    public float t;
    public MazeCard cardItemPrb;

    /// <summary>Marks the card in the player's column.</summary>
    public SceneObject Corner;
    public Place tranCache;
    public Place tranShowPos;
    public TweenPosition twnMove;
    public MazeMapControl? Map;

    /// <summary>The places of the cards, row after row from the front. A row without cards has none.</summary>
    public SceneObject[] placeRows = [];

    /// <summary>Stands behind the last row.</summary>
    public SceneObject exit;

    readonly Stack<MazeCard> cardsPool = [];

    /// <summary>Row after row from the front, each from left to right.</summary>
    readonly List<MazeCard> shownCard = [];

    /// <summary>The card picked last in the front row. A remote control stays on it until it lets the player pass.</summary>
    MazeCard? picked;
    int[,] maze = new int[0, 0];
    Text txtLvl = null!;
    Vector3 originPos;

    int mazeRow => maze.GetLength(0);
    int mazeCol => maze.GetLength(1);

    /// <summary>The row of the grid that is in front.</summary>
    public int CurrentLine
    {
        get;
        private set
        {
            field = value;
            txtLvl.Value = $"第{value + 1}层";
            for (var row = 0; row < placeRows.Length; row++)
                placeRows[row].Active = value + row < mazeRow;
            exit.Active = value == mazeRow - 1;
        }
    }

    /// <summary>The player's column, from 1. It is 0 after a restart, when any card of the front row may be picked.</summary>
    public int CurrentIndex { get; set; }

    /// <summary>The number of the last box that was met; -1 before the first.</summary>
    public int CurrentRewardIndex { get; set; }

    /// <summary>The front row takes clicks.</summary>
    public bool IsPlaying { get; private set; }

    public MazeCard GetCurrentCard => shownCard[CurrentIndex - 1];
    public IEnumerable<MazeCard> FrontRow => shownCard.Take(mazeCol);
    public float GetInitTime => maxShowRow * t;

    /// <summary>The number by which the server knows the monster in a column of the front row.</summary>
    public int CurrentMonster(int col) => col + CurrentLine * mazeCol;

    int StartIndex => (mazeCol + 1) / 2;

    protected override void OnCreated()
    {
        base.OnCreated();
        originPos = twnMove.Current;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        MonsterCardItemEvent.StopListening();
    }

    /// <summary>Fades the cards that slide out of the shown columns. The card in the player's column fades by itself.</summary>
    protected override void OnFrame()
    {
        foreach (var card in shownCard)
            if (card.Index != CurrentIndex)
            {
                var columns = MathF.Abs(card.Place.LocalPosition.X + tranShowPos.LocalPosition.X) / Xgap;
                card.twnFadeAlpha.Current = Maths.Clamp01(ColumnsInSight + 1 - columns);
            }
    }

    public void SetData(MazeData data, Text txt)
    {
        maze = data.Path;
        txtLvl = txt;
        ClearData();
        CurrentIndex = StartIndex;
        StartRoutine(StartInitCards());
    }

    public void ClearData()
    {
        StopRoutine();
        ReleaseCards();
        SetNearestItemRaycast(false);
        CurrentRewardIndex = -1;
        CurrentLine = CurrentIndex = 0;
        twnMove.Active = Corner.Active = false;
        twnMove.Current = originPos;
    }

    /// <summary>Starts the floor again. Beaten monsters and opened boxes stay so.</summary>
    public void ReChallenge()
    {
        Client.EventMgr.SendEvent(EventEnum.Game_Maze_ReChallenge);
        ClearData();
        SetMazeData(extraDepth: 0);
        AwaitPick();
    }

    IEnumerator StartInitCards()
    {
        while (LoadingBar.IsShowing)
            yield return Wait.Frame;
        for (var row = 0; row < Math.Min(maxShowRow, mazeRow); row++)
        {
            for (var column = 0; column < mazeCol; column++)
            {
                StartRoutine(CardMove(GetCardItem(row, column, extraDepth: 0)));
                yield return Wait.Frame;
            }
            if (row == 1)
                AudioController.Instance.PlayUISfx(AudioName.Maze_Init);
            yield return Wait.Seconds(t);
        }
        AwaitPick();
    }

    IEnumerator CardMove(MazeCard card)
    {
        var to = card.Place.LocalPosition;
        for (var time = 0f; time < t; time += Time.Delta)
        {
            var left = 1 - time / t;
            card.Place.LocalPosition = to + new Vector3(0, Ygap * left * left);
            yield return Wait.Frame;
        }
        card.Place.LocalPosition = to;
    }

    /// <summary>Deals the rows that are on show, from the front row on.</summary>
    /// <param name="extraDepth">The cards start this many rows smaller than they will rest.</param>
    void SetMazeData(int extraDepth)
    {
        for (var row = CurrentLine; row < Math.Min(CurrentLine + maxShowRow, mazeRow); row++)
            for (var column = 0; column < mazeCol; column++)
                GetCardItem(row, column, extraDepth);
    }

    MazeCard GetCardItem(int row, int column, int extraDepth)
    {
        var card = cardsPool.Count > 0 ? cardsPool.Pop() : CreateCardItem();
        card.Place.SetParent(tranShowPos, keepWorld: false);
        card.Place.ToBack();
        card.Object.Active = true;
        card.Place.LocalPosition = new(Xgap * (column + 1 - StartIndex), row * Ygap);
        var depth = row - CurrentLine;
        card.Place.LocalScale = Vector3.One * (1 - scaleFactor * (depth + extraDepth));
        var light = depth == 0 && IsInReach(column + 1) ? 1 : 1 - colorFactor * (depth + 1);
        card.imgIcon.Color = new(light, light, light);
        card.SetData(maze[row, column], column + 1, row);
        shownCard.Add(card);
        if (depth == 0)
            card.CheckState();
        return card;
    }

    MazeCard CreateCardItem()
    {
        var card = UI.Copy(cardItemPrb.Object, tranShowPos).Get<MazeCard>()!;
        card.OnSelected += SelectedEffect;
        card.OnSetRayCast += SetNearestItemRaycast;
        return card;
    }

    void ReleaseCards()
    {
        foreach (var card in shownCard)
        {
            card.Place.SetParent(tranCache, keepWorld: false);
            card.ReSet();
            cardsPool.Push(card);
        }
        shownCard.Clear();
        picked = null;
        IsPlaying = false;
    }

    bool IsInReach(int index) => CurrentIndex == 0 || Math.Abs(index - CurrentIndex) <= 1;

    void AwaitPick()
    {
        SetCorner();
        SetNearestItemRaycast(true);
    }

    void SetCorner()
    {
        Corner.Active = CurrentIndex != 0;
        if (Corner.Active)
            Corner.Place.Position = GetCurrentCard.Place.Position;
    }

    public void SetNearestItemRaycast(bool flag)
    {
        IsPlaying = flag;
        if (flag && Map)
            Map.UpdateMap(maze, CurrentLine, shownCard);
        var middle = CurrentIndex == 0 ? StartIndex : CurrentIndex;
        // Whoever passes the demon by has to walk the whole floor again.
        var first = picked ? picked : FrontRow.Where(card => card.GetMazeType != MazeType.NoWay && IsInReach(card.Index))
            .MinBy(card => (card.GetMazeType != MazeType.Boss, Math.Abs(card.Index - middle)));
        foreach (var card in FrontRow)
            card.SetRaycast(flag && (CurrentIndex == 0 || Math.Abs(card.Index - CurrentIndex) <= ColumnsInSight), isFirst: card == first);
        MazeChallengeBoard.instance?.AbleQuitFocus(flag);
    }

    public void SelectedEffect(MazeCard card)
    {
        picked = card;
        if (!IsInReach(card.Index))
        {
            TextTip.Show("离得太远无法选择,请重新选择!");
            SetNearestItemRaycast(true);
            return;
        }
        card.DoCardEvent((passes, isTrap) =>
        {
            if (!this)
                return;
            if (!passes)
                SetNearestItemRaycast(true);
            else if (isTrap)
                ReChallenge();
            else
            {
                CurrentIndex = card.Index;
                StartRoutine(ClearCurrentLine());
            }
        });
    }

    IEnumerator ClearCurrentLine()
    {
        Corner.Active = false;
        for (Slide(); twnMove.Active;)
            yield return Wait.Frame;
        GetCurrentCard.FadeAway();
        yield return Wait.Seconds(GetCurrentCard.FadeTime);

        ReleaseCards();
        CurrentLine++;
        SetMazeData(extraDepth: 1);
        if (shownCard.Count == 0)
        {
            NoticeTip.Ask($"没有找到大妖，是否重新进入{ModMaze.PlaceName}？", "是", "否", ReChallenge, Leave);
            yield break;
        }
        AudioController.Instance.PlayUISfx(AudioName.Maze_Move);
        foreach (var card in shownCard)
            card.StartScaleTween(scaleFactor);
        for (Slide(); twnMove.Active;)
            yield return Wait.Frame;
        AwaitPick();
        JudgeSideCardType();
    }

    /// <summary>Moves the board until the player's column is in the middle and the current line in front.</summary>
    void Slide()
    {
        twnMove.From = twnMove.Current;
        twnMove.To = originPos + new Vector3(Xgap * (StartIndex - CurrentIndex), -Ygap * CurrentLine);
        if (twnMove.From == twnMove.To)
            return;
        twnMove.Reset();
        twnMove.Play();
    }

    /// <summary>Offers a restart when every card in reach is a wall. A card that lies face down may be anything.</summary>
    public void JudgeSideCardType()
    {
        if (FrontRow.All(card => !IsInReach(card.Index) || card.GetMazeType == MazeType.NoWay))
            NoticeTip.Show(new("当前位置无路可走！", 2, "重新挑战", "退出挑战", ReChallenge, Leave) { IsFocusNo = true });
    }

    static void Leave() => MazeChallengeBoard.instance!.Leave();
}
