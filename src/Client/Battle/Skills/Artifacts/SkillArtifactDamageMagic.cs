namespace Game;

/// <summary>Armour counts against neither kind of hit.</summary>
public class SkillArtifactDamageMagic : SkillArtifactDamagePhysic;
