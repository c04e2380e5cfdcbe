namespace GameClient;

public sealed class ItemGetWayMaze() : FuncGetWay("Maze", "MazeTowerBoard");
