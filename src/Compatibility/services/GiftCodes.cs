using System.ComponentModel;
using System.Security.Cryptography;

namespace Clankdown.Compatibility;

/// <summary>Gift codes. Each is asked for until it was collected; the caller hands out the gift.</summary>
public static class ReedemRewardAPI
{
    const string LogPrefix = "ReedemReward->>";

    /// <summary>Calls back once, whatever happens.</summary>
    public static void Reedem(string id, Action<ReedemRewardData> callback)
    {
        ReedemRewardData result = new(id);
        if (result.IsValidRewardExistInLocalStorage())
        {
            Finish(result, callback);
            return;
        }
        Ask(result, requestType: "reedemReward", reply =>
        {
            result.Take(reply);
            Finish(result, callback);
        });
    }

    /// <summary>A gift that was collected carries nothing more.</summary>
    static void Finish(ReedemRewardData result, Action<ReedemRewardData> callback)
    {
        if (!result.IsError && !result.DidSendAckToServer)
            Ask(result, requestType: null, reply => result.DidSendAckToServer = reply?.IsOk == true);
        if (result.IsCollected)
            result.DeveloperData = null;
        callback(result);
    }

    static void Ask(ReedemRewardData code, string? requestType, Action<Reply?> callback) =>
        NetworkUtil.WebRequest_Post(ProjectManager.GetInstance()?.redeemRewardUrl, QNJsonHelper.Serialize(new
        {
            uniqueId = DeviceInfoManager.GetDeviceUniqueIdentifier(),
            gameId = PluginsManager.GetGameId(),
            redeemId = code.Id,
            requestType,
        })!, 0, (reply, _) => callback(reply == null ? null : QNJsonHelper.Deserialize<Reply>(CryptoUtil.DecryptData(reply)) ?? new()), LogPrefix);

    internal sealed class Reply
    {
        public string? status { get; init; }
        public string? developerData { get; init; }
        public string? code { get; init; }
        public string? message { get; init; }

        public bool IsOk => NetworkUtil.IsOk(status);
        public bool IsError => "error".Equals(status, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>Why a code was not redeemed.</summary>
    public enum Error
    {
        [Description("Error in Network Connection")] E000 = 1,
        [Description("Invalid Request, Parameter missing")] E001,
        [Description("Entry Not Present In Database")] E002,
        [Description("Reward Already Claimed")] E003,
    }

    /// <summary>What is known of a code, kept from one launch to the next.</summary>
    public sealed class ReedemRewardData
    {
        const string Start = "qn_", Part = "_RedeemReward_";

        /// <summary>Counts as a mistake until an answer says otherwise.</summary>
        public ReedemRewardData(string id)
        {
            Id = id;
            QNPlayerPref.SetString(Start + id, id);
            ErrorCode = ErrorCode;          // what it said last, with its words
        }

        public string Id { get; }
        public string? DeveloperData { get => QNPlayerPref.GetString(Key("DeveloperData"), null); set => QNPlayerPref.SetString(Key("DeveloperData"), value); }
        public bool IsError { get => QNPlayerPref.GetBool(Key("IsError")); private set => QNPlayerPref.SetBool(Key("IsError"), value); }

        /// <summary>Set once the gift has been handed out.</summary>
        public bool IsCollected { get => QNPlayerPref.GetBool(Key("IsCollected")); set => QNPlayerPref.SetBool(Key("IsCollected"), value); }

        public bool DidSendAckToServer { get => QNPlayerPref.GetBool(Key("DidSendAckToServer")); set => QNPlayerPref.SetBool(Key("DidSendAckToServer"), value); }
        public string ErrorDesc { get; private set; } = "";

        public Error ErrorCode
        {
            get => (Error)QNPlayerPref.GetInt($"{Start}{Id}_ErrorCode");
            private set
            {
                QNPlayerPref.SetInt($"{Start}{Id}_ErrorCode", (int)value);
                IsError = true;
                if (ErrorDesc == "")
                    ErrorDesc = Util.GetDescription(value) ?? "";
            }
        }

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
            if (reply == null)
                ErrorCode = Error.E000;
            else if (reply.IsOk)
                (IsError, DeveloperData) = (false, reply.developerData ?? "");
            else if (reply.IsError)
            {
                ErrorDesc = reply.message ?? "";
                if (!string.IsNullOrEmpty(reply.code))
                    ErrorCode = Enum.TryParse(reply.code, out Error code) && Enum.IsDefined(code) ? code : Error.E000;
            }
        }

        string Key(string what) => Start + Id + Part + what;
    }
}

/// <summary>Asks the services what a scanned code is good for, and tells them when it was used. Both sides share a cipher of their own.</summary>
public static class QNQRCodeManager
{
    /// <summary>Calls back once; with null when the answer cannot be read, with an empty one when there is none.</summary>
    public static void CheckCodeWithServer(string qrCode, string email, Action<ServerResponse?>? callback)
    {
        string question = QNJsonHelper.Serialize(new
        {
            code = qrCode,
            uniqueId = DeviceInfoManager.GetDeviceUniqueIdentifier(),
            buildVersion = DeviceInfoManager.GetBuildVersion(),
            gameId = ProjectManager.GetInstance()?.GameId,
        })!;
        Send("qr", Encipher(question), reply => callback?.Invoke(reply == null ? new() : Open(reply)));
    }

    public static void CheckQRCodeWithServer(string url, string email, Action<ServerResponse?>? callback) => CheckCodeWithServer(url, email, callback);

    /// <summary>Calls back with whether the services have taken it.</summary>
    public static void SendAckToServer(string? qrCode, string email, Action<bool>? callback) =>
        Send("qrConfirmation", QNJsonHelper.Serialize(Encipher(GetDataToSendWithAck(qrCode, email))), reply =>
            callback?.Invoke(NetworkUtil.IsOk(Open(reply)?.status)));

    public static string GetDataToSendWithAck(string? qrCode, string email) => QNJsonHelper.Serialize(new
    {
        gameId = PluginsManager.GetGameId(),
        qrCodeId = qrCode ?? "",
        country = QNCountryUtil.GetCountryCode(),
        version = DeviceInfoManager.GetBuildVersion(),
        uniqueId = DeviceInfoManager.GetDeviceUniqueIdentifier(),
        email,
    })!;

    static void Send(string operation, string? data, Action<string?> callback) =>
        NetworkUtil.WebRequest_Post(NetworkUtil.Address(ProjectManager.GetInstance()?.qrCodeUrlDomain, operation),
            QNJsonHelper.Serialize(new { data, type = "qr" })!, 0, (reply, _) => callback(reply), "QNQRCodeManager->>");

    static string? Encipher(string text) => CryptoUtil.EncryptData(text, CipherPair.Own.QrKey, CipherPair.Own.QrIv, PaddingMode.PKCS7);

    static ServerResponse? Open(string? reply) =>
        QNJsonHelper.Deserialize<ServerResponse>(CryptoUtil.DecryptData(reply, CipherPair.Own.QrKey, CipherPair.Own.QrIv, PaddingMode.PKCS7));

    public sealed class ServerResponse
    {
        public string? status, developerData, errorCode, errorMessage, qrCodeId;

        public override string ToString() => QNJsonHelper.Serialize(this)!;
    }
}
