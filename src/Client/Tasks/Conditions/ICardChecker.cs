namespace GameClient;

// TODO(payment): MonthCardChecker, StaminaCardChecker and ExtremeCardChecker carry this mark
/// <summary>Marks conditions whose progress is the days left on a card. Task rows show the days behind the name.</summary>
public interface ICardChecker;
