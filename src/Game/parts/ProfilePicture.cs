namespace Clankdown.Game;

/// <summary>Faces from the visitors' book: fetched once each, then kept with the other pictures.</summary>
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
