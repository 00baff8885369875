namespace Clankdown.Compatibility;

/// <summary>What of the inbox is reached under the name of the online services.</summary>
public static class InboxNames
{
    extension(PluginsManager)
    {
        public static void DestroyRewardListImages() => Inbox.DestroyRewardListImages();
    }
}
