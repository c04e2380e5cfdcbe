namespace GameClient;

/// <summary>Marks conditions whose progress is the days left on a card. Task rows show the days behind the name.</summary>
public interface ICardChecker;
