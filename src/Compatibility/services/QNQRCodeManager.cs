using System.Security.Cryptography;

namespace Clankdown.Compatibility;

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
