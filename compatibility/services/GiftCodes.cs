using System.ComponentModel;
using System.Security.Cryptography;

namespace Clankdown.Compatibility;

/// <summary>Gift codes. Each is asked for until it was collected; the caller hands out the gift.</summary>
public static class ReedemRewardAPI
{
    /// <summary>Why a code was not redeemed.</summary>
    public enum Error
    {
        [Description("Error in Network Connection")] E000 = 1,
        [Description("Invalid Request, Parameter missing")] E001,
        [Description("Entry Not Present In Database")] E002,
        [Description("Reward Already Claimed")] E003,
    }

    /// <summary>Calls back once, whatever happens.</summary>
    public static void Reedem(string id, Action<ReedemRewardData> callback)
    {
        ReedemRewardData code = new(id);
        if (code.IsValidRewardExistInLocalStorage())
            callback(code);
        else
            Ask(code, "reedemReward", reply =>
            {
                code.Take(reply);
                if (!code.IsError)
                    Ask(code, null, answer => code.DidSendAckToServer = NetworkUtil.IsOk(answer?.status));
                callback(code);
            });
    }

    static void Ask(ReedemRewardData code, string? requestType, Action<Reply?> callback) =>
        NetworkUtil.WebRequest_Post(ProjectManager.GetInstance()?.redeemRewardUrl, QNJsonHelper.Serialize(new
        {
            uniqueId = DeviceInfoManager.GetDeviceUniqueIdentifier(),
            gameId = PluginsManager.GetGameId(),
            redeemId = code.Id,
            requestType,
        })!, 0, (reply, _) => callback(QNJsonHelper.Deserialize<Reply>(CryptoUtil.DecryptData(reply))), "ReedemReward->>");

    internal sealed record Reply(string? status, string? developerData, string? code);

    /// <summary>What is known of a code, kept from one launch to the next.</summary>
    public sealed class ReedemRewardData(string id)
    {
        string Start => $"qn_{id}_RedeemReward_";

        public string Id => id;

        /// <summary>What the gift is; null once it has been collected.</summary>
        public string? DeveloperData { get; set; }
        public bool IsError => ErrorCode != 0;
        public string ErrorDesc => IsError ? Util.GetDescription(ErrorCode)! : "";
        public Error ErrorCode { get => (Error)QNPlayerPref.GetInt($"qn_{id}_ErrorCode"); private set => QNPlayerPref.SetInt($"qn_{id}_ErrorCode", (int)value); }
        public bool DidSendAckToServer { get => QNPlayerPref.GetBool(Start + "DidSendAckToServer"); set => QNPlayerPref.SetBool(Start + "DidSendAckToServer", value); }

        /// <summary>Set once the gift has been handed out.</summary>
        public bool IsCollected { get => QNPlayerPref.GetBool(Start + "IsCollected"); set => QNPlayerPref.SetBool(Start + "IsCollected", value); }

        /// <summary>Whether the reward was collected before, here or elsewhere: then nobody has to be asked.</summary>
        public bool IsValidRewardExistInLocalStorage()
        {
            if (IsCollected)
                ErrorCode = Error.E003;
            return ErrorCode == Error.E003;
        }

        public Dictionary<string, object?> ToDictonary() => new()
        {
            ["Id"] = Id,
            ["DeveloperData"] = DeveloperData,
            ["IsCollected"] = IsCollected,
            ["IsError"] = IsError,
            ["ErrorCode"] = $"{ErrorCode}",
            ["ErrorDesc"] = ErrorDesc,
            ["DidSendAckToServer"] = DidSendAckToServer,
        };

        public override string ToString() => QNJsonHelper.Serialize(ToDictonary())!;

        internal void Take(Reply? reply)
        {
            bool isGood = NetworkUtil.IsOk(reply?.status);
            DeveloperData = isGood ? reply!.developerData ?? "" : null;
            ErrorCode = isGood ? 0 : Enum.TryParse(reply?.code, out Error error) ? error : Error.E000;
        }
    }
}

/// <summary>Asks the services what a scanned code is good for, and tells them when it was used. Both sides share a cipher of their own.</summary>
public static class QNQRCodeManager
{
    /// <summary>Calls back once; with null when there is no answer that can be read.</summary>
    public static void CheckCodeWithServer(string qrCode, string email, Action<ServerResponse?>? callback) => Send("qr", Encipher(QNJsonHelper.Serialize(new
    {
        code = qrCode,
        uniqueId = DeviceInfoManager.GetDeviceUniqueIdentifier(),
        buildVersion = DeviceInfoManager.GetBuildVersion(),
        gameId = ProjectManager.GetInstance()?.GameId,
    })!), callback);

    public static void CheckQRCodeWithServer(string url, string email, Action<ServerResponse?>? callback) => CheckCodeWithServer(url, email, callback);

    /// <summary>Calls back with whether the services have taken it.</summary>
    public static void SendAckToServer(string? qrCode, string email, Action<bool>? callback) =>
        Send("qrConfirmation", QNJsonHelper.Serialize(Encipher(GetDataToSendWithAck(qrCode, email))), reply => callback?.Invoke(NetworkUtil.IsOk(reply?.status)));

    public static string GetDataToSendWithAck(string? qrCode, string email) => QNJsonHelper.Serialize(new
    {
        gameId = PluginsManager.GetGameId(),
        qrCodeId = qrCode ?? "",
        country = QNCountryUtil.GetCountryCode(),
        version = DeviceInfoManager.GetBuildVersion(),
        uniqueId = DeviceInfoManager.GetDeviceUniqueIdentifier(),
        email,
    })!;

    /// <summary>Scanned codes have a key and an initialisation vector of their own.</summary>
    static CipherPair Pair() => CipherPair.Read("qrKey", "qrIv");

    static string? Encipher(string text) => CryptoUtil.EncryptData(text, Pair().Key, Pair().Iv, PaddingMode.PKCS7);

    static void Send(string operation, string? data, Action<ServerResponse?>? callback) =>
        NetworkUtil.WebRequest_Post(NetworkUtil.Address(ProjectManager.GetInstance()?.qrCodeUrlDomain, operation), QNJsonHelper.Serialize(new { data, type = "qr" })!, 0, (reply, _) =>
            callback?.Invoke(QNJsonHelper.Deserialize<ServerResponse>(CryptoUtil.DecryptData(reply, Pair().Key, Pair().Iv, PaddingMode.PKCS7))), "QNQRCodeManager->>");

    public sealed class ServerResponse
    {
        public string? status, developerData, errorCode, errorMessage, qrCodeId;

        public override string ToString() => QNJsonHelper.Serialize(this)!;
    }
}
