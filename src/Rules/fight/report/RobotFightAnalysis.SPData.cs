namespace Clankdown.Rules;

public partial class RobotFightAnalysis
{
    /// <summary>Statistics of one special of a robot, or of the rival's health when it was used.</summary>
    public sealed class SPData
    {
        public int m_iSPPerformed;

        /// <summary>The least health, in per cent, that this rival had when the special was used on it.</summary>
        public float m_iHPWhenSPPerformedInPercentage = 100;
    }
}
