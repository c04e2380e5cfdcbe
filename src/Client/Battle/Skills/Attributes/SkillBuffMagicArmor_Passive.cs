namespace Game;

/// <summary>Changes the user's armour for as long as the skill lasts. Physical and magic armour are one attribute.</summary>
public class SkillBuffMagicArmor_Passive : SkillBuffPhysicsArmor_Passive;
