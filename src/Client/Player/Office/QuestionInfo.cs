namespace GameClient;

/// <summary>A drawn case. Its ruling has to carry the same <paramref name="ID"/>.</summary>
public record QuestionInfo(int ID, JudgeData Judge);
