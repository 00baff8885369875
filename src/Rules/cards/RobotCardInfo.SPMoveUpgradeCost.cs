namespace Clankdown.Rules;

public partial class RobotCardInfo
{
    /// <summary>What each upgrade of a special costs.</summary>
    public sealed class SPMoveUpgradeCost
    {
        public int[] m_iDigiPoint = new int[UpgradePrices];
        public int[] m_iGold = new int[UpgradePrices];
        public string m_fDiscount = "";
    }
}
