namespace GameClient;

/// <summary>Marks conditions whose tasks work unseen.</summary>
public interface INotShowInTaskList;
