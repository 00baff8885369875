namespace Clankdown.Compatibility;

/// <summary>Older operations on the shop.</summary>
public static class ShopwindowOperations
{
    extension(UserInAppInfo it)
    {
        public void print()
        {
            foreach ((string product, float amount) in it.m_UserInAppInfoData)
                Log.Error($"Key = {product}, Value = {amount}");
        }
    }
}
