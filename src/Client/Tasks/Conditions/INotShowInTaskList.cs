namespace GameClient;

/// <summary>Marks conditions whose tasks are hidden from the task list.</summary>
public interface INotShowInTaskList;
