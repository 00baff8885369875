using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the inbox.</summary>
[EditorBrowsable(Never)]
public static class InboxNames
{
    extension(PluginsManager)
    {
        [EditorBrowsable(Never)] public static void DestroyRewardListImages() => Inbox.DestroyRewardListImages();
    }
}
