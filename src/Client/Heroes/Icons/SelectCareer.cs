namespace GameUI;

/// <summary>Tells which career a filter button stands for.</summary>
public class SelectCareer : Component
{
    public SelectCareerType CareerType;
}
