namespace GameUI;

/// <summary>The small map of a floor: the rows on show with their faces, and some rows beyond them face down and ever fainter.</summary>
public sealed class MazeMapControl : Component
{
    const int FaceDown = -1;

    public int maxRow = 7;
    public float offsetX;
    public float offsetY;

    /// <summary>How much fainter each far row is than the one before it.</summary>
    public float changeFactor = .15f;
    public Place mapPos;
    public SmallMapItem goSmallMapPrb;

    readonly List<SmallMapItem> cells = [];

    /// <param name="items">The cards on show, row after row from <paramref name="currentLine"/> on.</param>
    public void UpdateMap(int[,] maze, int currentLine, List<MazeCard> items)
    {
        var maxCol = maze.GetLength(1);
        InitMap(maxCol);
        for (var k = 0; k < cells.Count; k++)
        {
            var row = currentLine + k / maxCol;
            var cell = cells[k];
            cell.Object.Active = row < maze.GetLength(0);
            if (k < items.Count)
                cell.SetData(Math.Max(items[k].GetMazeTypeInt, FaceDown));
            else if (cell.Object.Active)
            {
                cell.SetData(maze[row, k % maxCol] == 0 ? 0 : FaceDown);
                var rowsBeyond = (k - items.Count) / maxCol + 1;
                cell.icon.Color = Color.White.WithAlpha(cell.icon.Color.A * (1 - changeFactor * rowsBeyond));
            }
        }
    }

    void InitMap(int maxCol)
    {
        for (var k = cells.Count; k < maxRow * maxCol; k++)
        {
            var cell = UI.Copy(goSmallMapPrb.Object, mapPos).Get<SmallMapItem>()!;
            cell.Place.LocalPosition = new((k % maxCol - (maxCol - 1) / 2f) * offsetX, k / maxCol * offsetY);
            cells.Add(cell);
        }
    }
}
