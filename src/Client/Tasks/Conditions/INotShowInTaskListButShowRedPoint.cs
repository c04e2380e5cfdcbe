namespace GameClient;

/// <summary>Marks conditions whose tasks are hidden but still light the red dot for their reward.</summary>
public interface INotShowInTaskListButShowRedPoint;
