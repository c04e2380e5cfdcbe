namespace Game;

/// <summary>Deals damage in proportion to the artifact's attack, whatever the armour.</summary>
public class SkillArtifactDamageMagic : SkillArtifactDamagePhysic;
