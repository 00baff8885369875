using System.ComponentModel;

namespace Clankdown.Compatibility;

public partial class ReedemRewardAPI
{
    /// <summary>Why a code was not redeemed.</summary>
    public enum Error
    {
        [Description("Error in Network Connection")] E000 = 1,
        [Description("Invalid Request, Parameter missing")] E001,
        [Description("Entry Not Present In Database")] E002,
        [Description("Reward Already Claimed")] E003,
    }
}
