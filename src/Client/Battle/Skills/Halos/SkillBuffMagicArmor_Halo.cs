namespace Game;

/// <summary>There is one armour against all.</summary>
public class SkillBuffMagicArmor_Halo : SkillBuffPhysicsArmor_Halo;
