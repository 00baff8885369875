namespace Clankdown.Rules;

/// <summary>How much each real-money product adds to the sum that a player has spent.</summary>
public sealed class UserInAppInfo
{
    const string Path = "UserPurchaseInfo/user_inapp_info_data.txt";

    /// <summary>Amounts by product id.</summary>
    public Dictionary<string, float> m_UserInAppInfoData = [];

    UserInAppInfo() => ReadUserInAppInfoData();

    public static UserInAppInfo Instance => Single<UserInAppInfo>.It ??= new();

    public void Init() { }

    public void ReadUserInAppInfoData()
    {
        m_UserInAppInfoData.Clear();
        foreach (TableRow row in GameTable.Open(Path).Rows(untilEnd: true))
            if (row.Text(0, "product id", out string product) & row.Float(1, "amount", out float amount))
                m_UserInAppInfoData[product] = amount;
    }
}
