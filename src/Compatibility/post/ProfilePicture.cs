namespace Clankdown.Compatibility;

/// <summary>Portraits from the visitors' book. They are downloaded once, then cached.</summary>
static class ProfilePicture
{
    /// <summary>Shows the picture on a node, unless that has been destroyed meanwhile.</summary>
    public static void Show(string url, Node target) => QNImageUtil.LoadFromUrl(url, picture =>
    {
        if (target.Alive)
            target.Own<NewsPicture>().Show(picture);
    });
}
