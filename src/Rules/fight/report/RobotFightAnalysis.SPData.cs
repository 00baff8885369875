namespace Clankdown.Rules;

public partial class RobotFightAnalysis
{
    /// <summary>How a robot used one special, or what a rival had left when it came.</summary>
    public sealed class SPData
    {
        public int m_iSPPerformed;
        public int m_iSPBlocked;

        /// <summary>The least health, in per cent, that this rival had when the special was performed on it.</summary>
        public float m_iHPWhenSPPerformedInPercentage = 100;
    }
}
