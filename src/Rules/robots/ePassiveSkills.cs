/*
 * Numbers the skills that a row of the skill table can name: SkillInfo.Read takes one from the
 * column "id" into SkillInfo.skill, which starts as None. The values run from 0 without a gap, so
 * each is one less than the number in its name. Garage.StrengthOf hands a team's synergy on as
 * such a value.
 */
namespace Clankdown.Rules;

/// <summary>Skills by their row in skills.csv. The last ones are free for new rows.</summary>
public enum ePassiveSkills
{
    /// <summary>
    /// Must be set explicitly where no skill is meant, as SkillInfo.skill does: an untouched value
    /// of this type is 0, and that is PassiveSkill_1.
    /// </summary>
    None = -1,
    /// <summary>
    /// Counting goes on from None, so PassiveSkill_1 is 0 and PassiveSkill_8 is 7. A member put in
    /// or taken out in the middle would shift the numbers of all that follow.
    /// </summary>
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
    PassiveSkill_81, PassiveSkill_82, PassiveSkill_83, PassiveSkill_84, PassiveSkill_85, PassiveSkill_86, PassiveSkill_87, PassiveSkill_88,
    PassiveSkill_89, PassiveSkill_90, PassiveSkill_91, PassiveSkill_92, PassiveSkill_93, PassiveSkill_94, PassiveSkill_95, PassiveSkill_96,
    PassiveSkill_97, PassiveSkill_98, PassiveSkill_99, PassiveSkill_100, PassiveSkill_101, PassiveSkill_102, PassiveSkill_103, PassiveSkill_104,
    PassiveSkill_105, PassiveSkill_106, PassiveSkill_107, PassiveSkill_108, PassiveSkill_109, PassiveSkill_110, PassiveSkill_111, PassiveSkill_112,
    PassiveSkill_113, PassiveSkill_114, PassiveSkill_115, PassiveSkill_116, PassiveSkill_117, PassiveSkill_118, PassiveSkill_119, PassiveSkill_120,
    PassiveSkill_121, PassiveSkill_122, PassiveSkill_123, PassiveSkill_124, PassiveSkill_125, PassiveSkill_126, PassiveSkill_127, PassiveSkill_128,
    PassiveSkill_129, PassiveSkill_130, PassiveSkill_131, PassiveSkill_132, PassiveSkill_133, PassiveSkill_134, PassiveSkill_135, PassiveSkill_136,
    PassiveSkill_137, PassiveSkill_138, PassiveSkill_139, PassiveSkill_140, PassiveSkill_141, PassiveSkill_142, PassiveSkill_143, PassiveSkill_144,
    PassiveSkill_145, PassiveSkill_146, PassiveSkill_147, PassiveSkill_148, PassiveSkill_149, PassiveSkill_150, PassiveSkill_151, PassiveSkill_152,
    PassiveSkill_153, PassiveSkill_154, PassiveSkill_155, PassiveSkill_156, PassiveSkill_157, PassiveSkill_158, PassiveSkill_159, PassiveSkill_160,
    /// <summary>
    /// One past the last skill: PassiveSkill_160 is 159, so this is 160, the number of skills
    /// without None. That holds only while it stays last.
    /// </summary>
    Max_Skill_IDs,
}
