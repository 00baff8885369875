using System.Xml;

namespace Clankdown.Compatibility;

/// <summary>The same for a file with a version, which is remembered under the file's name.</summary>
public sealed class ABTextFileCreator : TextFileCreator
{
    public string Version { get; init; } = "";

    public override bool CreateAndSaveTextResource()
    {
        bool isSaved = base.CreateAndSaveTextResource();
        if (isSaved && Version != "")
            Prefs.Set(FileName, Version);
        return isSaved;
    }

    /// <summary>Saves a text if it can be read as XML.</summary>
    public bool CreateAndSaveXMLResource()
    {
        try
        {
            new XmlDocument { XmlResolver = null }.LoadXml(GetDownloadedContent ?? "");
            return CreateAndSaveTextResource();
        }
        catch (XmlException e)
        {
            Log.Warning($"{FileName}: {e.Message}");
            return false;
        }
    }
}
