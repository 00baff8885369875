namespace Clankdown.Game;

/// <summary>Portraits from the visitors' book: downloaded once, then cached.</summary>
static class ProfilePicture
{
    extension(FacebookLogin)
    {
        /// <summary>Hangs it on a node, unless that has gone meanwhile.</summary>
        public static void LoadFBPictureWithURL(string url, Node target) => QNImageUtil.LoadFromUrl(url, picture =>
        {
            if (target.Alive)
                target.Own<NewsPicture>().Show(() => picture);
        });
    }
}
