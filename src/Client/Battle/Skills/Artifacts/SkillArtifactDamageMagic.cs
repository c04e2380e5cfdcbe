namespace Game;

/// <summary>Deals the same damage as its base, since artifact damage ignores armour.</summary>
public class SkillArtifactDamageMagic : SkillArtifactDamagePhysic;
