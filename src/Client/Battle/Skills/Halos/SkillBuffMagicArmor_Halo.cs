namespace Game;

/// <summary>A halo that changes armour. Physical and magic armour are one attribute.</summary>
public class SkillBuffMagicArmor_Halo : SkillBuffPhysicsArmor_Halo;
