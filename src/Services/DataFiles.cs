using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>Data files that replace those of the game: everything in content/services/files, under the same names as in content/data.</summary>
sealed class DataFiles(ContentFolder content, Envelope envelope)
{
    const string Folder = "files/";

    public Answer Answer(Question question) =>
        ServiceFile.Bytes(content, Folder + question.Path) is { } bytes ? new(envelope.Encipher(Envelope.Compress(bytes))) : Services.Answer.None;

    /// <summary>The list of data files, in the format that the game expects.</summary>
    public static IReadOnlyList<object> List(ContentFolder content, Uri address) =>
    [
        .. ServiceFile.Names(content, Folder).Select(name => new
        {
            name,
            cdnUrl = new Uri(address, Folder + Uri.EscapeDataString(name)).AbsoluteUri,
            md5 = Fingerprint.Of(ServiceFile.Bytes(content, Folder + name)!),
            isEncrypted = "yes",
            isCompressed = "yes",
            isContentInBytes = true,
            isRequiredOnLaunch = "1",
        }),
    ];
}
