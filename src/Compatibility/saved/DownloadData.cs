namespace Clankdown.Compatibility;

/// <summary>A file to download, and its folder there and here.</summary>
public sealed record DownloadData(string m_fileName, string m_destinationFolder);
