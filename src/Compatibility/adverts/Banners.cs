/*
 * Keeps each banner as a node under the canvas, named after its placement. That node is the only
 * record: Load returns it if it exists and otherwise creates it switched off, and the other calls
 * find it by name and do nothing without it.
 */
using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Small adverts at the edge of the window, one for each place that asks. No page does.</summary>
public static class Banners
{
    const string Canvas = "2D UI";
    const int Adverts = 12;

    static readonly Vector2 Size = new(194, 120), BottomCentre = new(0, -300);

    extension(QNIronSourceManager)
    {
        /// <summary>Hangs it up, covered.</summary>
        public static void LoadBannerAd(string placement, Vector2 position) => Load(placement, position);

        public static void DisplayBannerAd(string placement) => QNIronSourceManager.DisplayBannerAd(placement, BottomCentre);
        // The position counts only when the banner is created; one that was loaded before stays
        // where it is.
        public static void DisplayBannerAd(string placement, Vector2 position) => Load(placement, position)?.On = true;
        public static void HideBannerAd(string placement) => Find(placement)?.On = false;
        public static void DestroyBannerAd(string placement) => Find(placement)?.Destroy();
    }

    static Node? Find(string placement) => Node.Named(Canvas)?.Find($"banner_{placement}");

    static Node? Load(string placement, Vector2 position)
    {
        // Without a canvas this gives null, which DisplayBannerAd passes over.
        if (Find(placement) is { } known || Node.Named(Canvas) is not { } canvas)
            return Find(placement);

        Node banner = new($"banner_{placement}", canvas) { On = false, Position = new(position, 0) };
        // Next(12) gives 0 to 11, so the picture is one of advert-1 to advert-12.
        Sprite picture = banner.Add<Sprite>();
        (picture.Name, picture.Size) = ($"advert-{App.Current.Random.Next(Adverts) + 1}", Size);
        return banner;
    }
}
