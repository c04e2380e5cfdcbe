namespace Game;

/// <summary>Does one thing to whom the skill has marked, and another to everybody else.</summary>
public class SkillBaBoErBen03 : SkillBaseAssist
{
    /// <summary>Where he is marked, and where those come who are told apart.</summary>
    public SkillAffectIndex AcceptAffectIndex1, AcceptAffectIndex2;

    /// <summary>Where the others go, and where he goes.</summary>
    public SkillAffectIndex AffectIndex1, AffectIndex2;

    CharacterCom? _affectIndex1Com;

    protected override void OnCreated()
    {
        skillBase.doSkillAffectDic[AcceptAffectIndex1] += HandleOnSkillAffect1;
        skillBase.doSkillAffectDic[AcceptAffectIndex2] += HandleOnSkillAffect2;
    }

    void HandleOnSkillAffect1(CharacterCom character) => _affectIndex1Com = character;

    void HandleOnSkillAffect2(CharacterCom character) =>
        skillBase.Affect(_affectIndex1Com && _affectIndex1Com.c == character.c ? AffectIndex2 : AffectIndex1, character);
}
