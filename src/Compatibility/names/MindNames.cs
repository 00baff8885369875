using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the rival's mind.</summary>
[EditorBrowsable(Never)]
public static class MindNames
{
    extension(NewAIController mind)
    {
        [EditorBrowsable(Never)] public eRobotBehavior RobotBehavior { get => mind.m_eRobotBehavior; set => mind.m_eRobotBehavior = value; }
        [EditorBrowsable(Never)] public int SmartLevel => mind.smartLevel;
        [EditorBrowsable(Never)] public bool IsOpponentAttacking => mind.bOpponentAttacking;
        [EditorBrowsable(Never)] public int GetDifficulty() => mind.settingsIndex;

        [EditorBrowsable(Never)] public bool RipOff() => mind.RipCondition();
    }

    extension(NewAISettings settings)
    {
        [EditorBrowsable(Never)] public float[][] SpecialAttackChoices => settings.SpecialsAfterTag;
        [EditorBrowsable(Never)] public float[][] TagInSpecialAttackChoices => settings.SpecialsOtherwise;
    }
}
