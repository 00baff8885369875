namespace Clankdown.Compatibility;

/// <summary>What the mind of a rival could be asked as well.</summary>
public static class MindNames
{
    extension(NewAIController mind)
    {
        public eRobotBehavior RobotBehavior { get => mind.m_eRobotBehavior; set => mind.m_eRobotBehavior = value; }
        public int SmartLevel => mind.smartLevel;
        public bool IsOpponentAttacking => mind.bOpponentAttacking;
        public int GetDifficulty() => mind.settingsIndex;

        public bool RipCondition()
        {
            mind.myAnimController.PerformRipOffOnQTESuccess();
            return true;
        }

        public bool RipOff() => mind.RipCondition();
    }
}
