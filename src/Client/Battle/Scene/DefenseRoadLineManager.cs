namespace Game;

/// <summary>The roads of a field that is defended, of which each fight shows one.</summary>
public class DefenseRoadLineManager : Singleton<DefenseRoadLineManager>
{
    public List<DefenseRoadLine> RoadLines = [];

    public int CurrentRoadLineIndex { get; private set; }
    public DefenseRoadLine CurrentRoadLine => RoadLines[CurrentRoadLineIndex];

    public DefenseRoadLine ChooseRoadLine(int lineIndex)
    {
        CurrentRoadLineIndex = lineIndex;
        CurrentRoadLine.Object.Active = true;
        return CurrentRoadLine;
    }
}
