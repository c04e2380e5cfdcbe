namespace Game;

/// <summary>Marks where heroes get ready for the fight in an area.</summary>
public class BattlePreparationTrigger : Component
{
    public bool alreadyTrigger;
    public RoadLineEnemys? attachLineEnemys;
}
