using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Older operations on the menu's pages.</summary>
public static class MenuOperations
{
    /// <summary>The colours of the walls of a menu with a place of its own, by a part of their materials' names. The first match counts.</summary>
    static readonly (string Kind, Vector4 Tint)[] Walls =
    [
        ("bg_dots", new(0, 1, 0.13f, 0.05f)),
        ("bg_newdots", new(0.46f, 0.89f, 1, 0.28f)),
        ("menu_bg", new(0, 0.57f, 1, 1)),
        ("menu_newbg", new(0.16f, 1, 0, 0.26f)),
        ("menu_fog", new(0, 0.58f, 1, 1)),
    ];

    extension(MainMenuContoller menu)
    {
        /// <summary>All nine works have the same colours.</summary>
        public void UpdateBackground(int tier)
        {
            if (tier is 9 or -1)
                Log.Error("#### INVALID_INDEX IN BACKGROUND SCREEN #### -1");
            if (tier is < 0 or >= 9)
                return;

            foreach (Material material in Node.Named("BG")?.All<Model>().SelectMany(wall => wall.Materials) ?? [])
                if (Array.Find(Walls, wall => material.Name.Contains(wall.Kind)) is { Kind: not null } wall)
                    material.Values["_TintColor"] = wall.Tint;
        }
    }
}
