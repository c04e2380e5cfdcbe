namespace Game;

/// <summary>Keeps a hero at its place in the <see cref="HeroGroup"/>.</summary>
public class HeroFormationController : CharacterCom
{
    public bool prepareInBattle, needBackToOwnPosition = true;
    public SceneObject? dashDustEffect;
    public Vector3 relativeLocationWithGroup;

    public float DistanceFromOwnLocation => throw new NotImplementedException();
    public bool AlreadyInOwnLocation => throw new NotImplementedException();
    public void OnArriveOwnLocation() => throw new NotImplementedException();
    public void BackToOwnPosition() => throw new NotImplementedException();
    public void OnBattlePreparationEnter() => throw new NotImplementedException();
    public void OnBattleEnter() => throw new NotImplementedException();
    public void OnBattleOver() => throw new NotImplementedException();
}
