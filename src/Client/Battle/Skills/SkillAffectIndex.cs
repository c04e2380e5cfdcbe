namespace Game;

/// <summary>Links those parts of a skill that choose characters to those that do something to them.</summary>
public enum SkillAffectIndex { AffectIndex_1, AffectIndex_2, AffectIndex_3, AffectIndex_4, AffectIndex_5, AffectIndex_6 }
