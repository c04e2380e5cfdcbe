namespace GameClient;

/// <summary>A ruling; true means guilty.</summary>
public record AnswerInfo(int ID, bool Answer);
