namespace Game;

/// <summary>One of the player's heroes in a fight.</summary>
public class Hero : CharacterCom
{
    /// <summary>By team slot. Heroes of earlier fights stay in it, destroyed.</summary>
    public static readonly List<Hero?> HeroList = [null, null, null, null, null];
    public static Hero? currentControledHero;

    /// <summary>The team slot; 0 leads.</summary>
    public int index { get; private set; }
    public HeroInfo? info { get; private set; }

    /// <summary>The place behind the leader while they walk.</summary>
    public int GetherIndex;
    public bool Gethered;
    public HeroFormationController? heroFormationController;

    /// <summary>Makes a copy of a hero's model one of the team.</summary>
    public static Hero CreateHero(SceneObject g, HeroInfo heroInfo, int heroIndex) => throw new NotImplementedException();
    public static Hero SetPrefabToHero(SceneObject g, int index) => throw new NotImplementedException();

    /// <summary>Where team slot <paramref name="index"/> stands behind a spawn point.</summary>
    public static Vector3 GetPositionByType(Place spawnPoint, int index) => throw new NotImplementedException();

    /// <summary>The first hero that lives.</summary>
    public static Hero? CurrentAliveLeader => throw new NotImplementedException();
    public static void SetGetherIndex(List<Hero> heroes) => throw new NotImplementedException();

    public bool isControled => currentControledHero == this;
    public void SetControled() => throw new NotImplementedException();
    public void OnUnSetControled() => throw new NotImplementedException();
    public void ShowHero(bool isShow) => Object.Active = isShow;
    public void ActiveSelf() => ShowHero(true);
    public void SetNickName(string name) => throw new NotImplementedException();
    public bool IsLeft => throw new NotImplementedException();
    public bool IsRight => throw new NotImplementedException();
}
