/*
 * Lets callers reach Inbox.DestroyRewardListImages through PluginsManager, by a static extension
 * that only forwards.
 */
namespace Clankdown.Game;

public static class InboxNames
{
    extension(PluginsManager)
    {
        public static void DestroyRewardListImages() => Inbox.DestroyRewardListImages();
    }
}
