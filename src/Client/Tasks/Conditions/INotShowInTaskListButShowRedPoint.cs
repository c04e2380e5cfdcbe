namespace GameClient;

/// <summary>Marks conditions whose tasks show nothing but the red dot of their reward.</summary>
public interface INotShowInTaskListButShowRedPoint;
