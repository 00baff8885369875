using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>The pictures of news and gifts, from content/services/pictures.</summary>
sealed class PictureService(ContentFolder content)
{
    public Answer Answer(Question question) =>
        ServiceFile.Bytes(content, "pictures/" + question.Path) is { } bytes
            ? new(bytes) { Headers = { ["ETag"] = $"\"{Fingerprint.Of(bytes)}\"" } }
            : Services.Answer.None;
}
