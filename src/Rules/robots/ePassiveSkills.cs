namespace Clankdown.Rules;

/// <summary>Skills by their row in the skill table.</summary>
public enum ePassiveSkills
{
    None = -1,
    PassiveSkill_1, PassiveSkill_2, PassiveSkill_3, PassiveSkill_4, PassiveSkill_5, PassiveSkill_6, PassiveSkill_7, PassiveSkill_8,
    PassiveSkill_9, PassiveSkill_10, PassiveSkill_11, PassiveSkill_12, PassiveSkill_13, PassiveSkill_14, PassiveSkill_15, PassiveSkill_16,
    PassiveSkill_17, PassiveSkill_18, PassiveSkill_19, PassiveSkill_20, PassiveSkill_21, PassiveSkill_22, PassiveSkill_23, PassiveSkill_24,
    PassiveSkill_25, PassiveSkill_26, PassiveSkill_27, PassiveSkill_28, PassiveSkill_29, PassiveSkill_30, PassiveSkill_31, PassiveSkill_32,
    PassiveSkill_33, PassiveSkill_34, PassiveSkill_35, PassiveSkill_36, PassiveSkill_37, PassiveSkill_38, PassiveSkill_39, PassiveSkill_40,
    PassiveSkill_41, PassiveSkill_42, PassiveSkill_43, PassiveSkill_44, PassiveSkill_45, PassiveSkill_46, PassiveSkill_47, PassiveSkill_48,
    PassiveSkill_49, PassiveSkill_50, PassiveSkill_51, PassiveSkill_52, PassiveSkill_53, PassiveSkill_54, PassiveSkill_55, PassiveSkill_56,
    PassiveSkill_57, PassiveSkill_58, PassiveSkill_59, PassiveSkill_60, PassiveSkill_61, PassiveSkill_62, PassiveSkill_63, PassiveSkill_64,
    PassiveSkill_65, PassiveSkill_66, PassiveSkill_67, PassiveSkill_68, PassiveSkill_69, PassiveSkill_70, PassiveSkill_71, PassiveSkill_72,
    PassiveSkill_73, PassiveSkill_74, PassiveSkill_75, PassiveSkill_76, PassiveSkill_77, PassiveSkill_78, PassiveSkill_79, PassiveSkill_80,
    Max_Skill_IDs,
}
