namespace Clankdown.Compatibility;

/// <summary>Tells who the player is, as far as the profile on this machine knows.</summary>
public sealed class QN_GPGSPlugin
{
    GPGSUserInfo? cachedUserInfo;
    Action<GPGSUserInfo?>? userInfoCallback;

    public static QN_GPGSPlugin Instance => Single<QN_GPGSPlugin>.It ??= new();

    public void GetPlayerID(Action<string?>? callback)
    {
        if (callback != null)
            GameProfile.SignIn(_ => callback(GameProfile.Id));
    }

    public void GetUserInfo(Action<GPGSUserInfo?>? callback)
    {
        if (callback == null)
            return;

        userInfoCallback = callback;
        GameProfile.SignIn(_ => OnGPGSUserInfoFetched($"{new GPGSUserInfo(id: GameProfile.Id)}"));
    }

    /// <summary>There is nobody else to ask.</summary>
    public static void GetUserInfoFromNative() { }

    /// <summary>Passes the latest known information to the waiting callback.</summary>
    public void OnGPGSUserInfoFetched(string data)
    {
        if (userInfoCallback is not { } waiting)
            return;

        if (QNJsonHelper.Deserialize<GPGSUserInfo>(data) is { id.Length: > 0 } fetched)
            cachedUserInfo = fetched;
        userInfoCallback = null;
        waiting(cachedUserInfo);
    }
}
