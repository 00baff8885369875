using System.Runtime.CompilerServices;
using System.Text.Json;
using Timer = Clankdown.Compatibility.Timer;

namespace Clankdown.Compatibility;

/// <summary>Older names for the live services.</summary>
public static class ServiceNames
{
    extension(ProjectManager project)
    {
        public string PlatformIndependentGameId => project.platformIndependentGameId?.ToLowerInvariant() ?? "";

        /// <summary>The whole text, with keys that the record does not know.</summary>
        public static string? GetOriginalJsonData() =>
            Util.ReadFileFromResourceFolder(ProjectManager.GetConfigDataFilePath()) is { Length: > 0 } text ? LocalServices.ResolveAll(text) : null;

        // addresses that the game itself does not use, from the same file as the others
        public string? qnaCheckUrl => Find(project)?.ToString();
        public string? qnaSendUrlDefaultAndroid => Find(project)?.ToString();
        public string? qnaSendUrlDefaultiOS => Find(project)?.ToString();
        public string? pricingToolUrl => Find(project)?.ToString();
        public string? abPluginUrl => Find(project)?.ToString();
        public string? qrCodeUrlDomain => Find(project)?.ToString();
        public string? currencyUrl => Find(project)?.ToString();
        public string? tickerSystemUrl => Find(project)?.ToString();
        public string? androidProjectId => Find(project)?.ToString();
        public string? pushNotificationUrl => Find(project)?.ToString();
        public string? leaderboardUrl => Find(project)?.ToString();
        public string? liveEventsUrl => Find(project)?.ToString();
        public string? facebookAppId => Find(project)?.ToString();
        public string? facebookAppName => Find(project)?.ToString();
        public string? facebookClientToken => Find(project)?.ToString();
        public string? baseCDNUrlForImages => Find(project)?.ToString();
        public string? fileServiceUrl => Find(project)?.ToString();
        public string? redeemRewardUrl => Find(project)?.ToString();
        public string? deactivateAccountUrl => Find(project)?.ToString();
        public GPGSInfo? GPGSInfo => Find(project)?.Deserialize<GPGSInfo>();
    }

    static JsonElement? Find(ProjectManager project, [CallerMemberName] string name = "") =>
        project.Others?.FirstOrDefault(other => other.Key.Equals(name, StringComparison.OrdinalIgnoreCase)) is { Key: not null } found ? found.Value : null;

    extension(Timer it)
    {
        /// <summary>Whether the time was ever set, even if the timer is stopped now.</summary>
        public bool IsTimerReady => it.initialServerTime > 0;
        public long CurrentTimeInSeconds => it.CurrentMilliSeconds / 1000;
        public long CurrentRealTimeInMillis => QNInternet.CurrentRealTimeMillis;
        public void StopStopwatch() => it.since = null;

        public void SetServerTimeFromServerResponse(ResponseHeader? header)
        {
            if (Util.GetMillisFromServerTime(header?.Date) is > 0 and var time)
                it.StartStopwatch(time);
        }

        /// <summary>Asks the time servers, with retries, and calls back once: with the time, or with 0.</summary>
        public void RefreshCurrentTimeFromServer(Action<long>? callback, int retryCount, int timeoutInSec)
        {
            QNEngineManager.StartRoutine(Ask());

            IEnumerable<Wait> Ask()
            {
                long time = -1;
                for (; retryCount > 0 && time <= 0; retryCount--)
                {
                    time = -1;
                    double start = Clock.Real.Now;
                    QNInternet.GetCurrentTimeMillisFromServer(answer => time = answer);
                    while (time < 0 && Clock.Real.Since(start) < timeoutInSec)
                        yield return Wait.Step;
                }
                if (time > 0)
                    it.SetServerTimeInMillis(time);
                callback?.Invoke(Math.Max(0, time));
            }
        }
    }

    extension(TimeUtility)
    {
        public static bool IsTimeOver(string date) => TimeUtility.GetRemainingTime(date) <= TimeSpan.Zero;
        public static TimeSpan timeDiff(string start, string end) => TimeUtility.Read(end) - TimeUtility.Read(start);
        public static string GetRemainingTimeInString(string date)
        {
            TimeSpan left = date == "" || TimeUtility.IsTimeOver(date) ? TimeSpan.Zero : TimeUtility.GetRemainingTime(date);
            return left.ToString(left.Days > 0 ? @"dd\D\:hh\H\:mm\M\:ss\S" : left.Hours > 0 ? @"hh\H\:mm\M\:ss\S" : @"mm\M\:ss\S");
        }
    }

    extension(NetworkUtil)
    {
        /// <summary>An operation of a service; null, which no request can reach, when the service has no address.</summary>
        public static string? Address(string? service, string operation) => string.IsNullOrEmpty(service) ? null : service + operation;

        /// <summary>Calls back with the text, its tag and whether it came.</summary>
        public static IEnumerable<Wait> DownloadFile(string? url, Action<string?, string?, bool>? callback, string logPrefix) =>
            NetworkUtil.Download(url, (body, tag) => callback?.Invoke(Util.Text(body), tag, body != null), logPrefix, "DownloadingFile From Url: ");

        /// <summary>Despite its name: whether the server's copy is the one with this tag.</summary>
        public static bool IsFileChangedOnServer(WebReply request, string localMD5) => request.Error == null && localMD5 != "" && NetworkUtil.GetServerETag(request) == localMD5;

        /// <summary>Whether the server's copy differs from the one with this tag. Without an address it does not; without an answer it does.</summary>
        public static IEnumerable<Wait> IsFileChangeOnServer(string? url, string localMD5, Action<bool>? callback)
        {
            Task<WebReply>? reply = string.IsNullOrEmpty(url) ? null : NetworkUtil.Head(url);
            if (reply != null)
                yield return Wait.For(reply);
            callback?.Invoke(reply != null && !NetworkUtil.IsFileChangedOnServer(reply.Result, localMD5));
        }

        // the game stands still until the answer is there
        public static bool DownloadFileByWebClient(string url, string localPath, int timeOutInSeconds) =>
            Util.WriteFile(localPath, new QNWebClient(timeOutInSeconds).Send(new(HttpMethod.Get, NetworkUtil.Address(url))).Body);
        public static string? WebClientMethod(string url, string dataToSend, HTTPMethod method, int timeoutInSec = 5, string contentType = NetworkUtil.Json) =>
            Util.Text(new QNWebClient(timeoutInSec).Send(NetworkUtil.Request(url, dataToSend, method, contentType)).Body);

        /// <summary>Asks again, at once, when nobody answered; never after an answer. Calls back with the reply's text and how it ended.</summary>
        public static IEnumerable<Wait> WebRequest_Post_Async(string url, string dataToSend, Action<string?, ResponseHeader?> callback,
            int timeoutInSec = NetworkUtil.UsualSeconds, int maxRetries = 3, string contentType = NetworkUtil.Json, string logPrefix = "")
        {
            WebReply? reply = null;
            for (int attempt = 1; attempt <= maxRetries && reply is null or { Status: 0, Error: not null }; attempt++)
            {
                Task<WebReply> answer = Web.Send(NetworkUtil.Request(url, dataToSend, HTTPMethod.POST, contentType), timeoutInSec);
                yield return Wait.For(answer);
                reply = answer.Result;
            }
            callback(Util.Text(reply?.Body), reply == null ? null : new(reply));
        }
    }

    extension(QNImageUtil it)
    {
        /// <summary>Loads a cached picture without asking its server.</summary>
        public static Texture? LoadFromUrlIfExist(string imageUrl) => new QNImageUtil(imageUrl).ReadImageFromLocalStorage();
        public Texture? ReadImageFromLocalStorage() => Util.GetTexture(it.ReadImageDataFromLocalStorage());
        public static bool IsExist(string imageUrl) => new QNImageUtil(imageUrl).IsImageExistInLocalStorage;
        public static void DownloadImageFromUrl(string imageUrl, Action? onDownloadComplete = null, Action<string, string>? onDownloadError = null) =>
            QNImageUtil.DownloadImagesFromUrl([imageUrl], onDownloadComplete, onDownloadError);
        public static void DownloadImagesFromUrl(IEnumerable<string> imagesUrlList, Action? onDownloadComplete = null, Action<string, string>? onDownloadError = null) =>
            QNEngineManager.StartRoutine(QNImageUtil.DownloadImages(imagesUrlList, onDownloadComplete, onDownloadError));

        /// <summary>Downloads pictures one after the other. Reports each failure, and once the end.</summary>
        public static IEnumerable<Wait> DownloadImages(IEnumerable<string> imageUrlList, Action? onDownloadComplete, Action<string, string>? onDownloadError)
        {
            foreach (string url in imageUrlList)
                yield return Wait.For(new QNImageUtil(url) { OnDownloadError = onDownloadError }.DownloadImage());
            onDownloadComplete?.Invoke();
        }
    }

    extension(PushNotificationData) { public static PushNotificationData[]? ParseJson(string? text) => QNJsonHelper.Deserialize<PushNotificationData[]>(text); }
    extension(ResponseHeader it) { public bool IsSuccess => it.StatusCode == 200; }
}
