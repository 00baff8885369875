using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Checks that everything on cards, in the shop and in reels has a picture, each arena a scene, and each season its decorations.</summary>
static class PictureCheck
{
    const string Glows = "screens/parts/buff_icon_vfx";

    public static void Find()
    {
        foreach (Row robot in Table.Rows("roster"))
        {
            string id = robot["id"];
            Check(robot, "id", id, MadeBy($"portraits {id}"));
            foreach (string table in (string[])["clips/portraits", "portraits/faces"])
                if (!Content.Load<DataFile>(table)!.Rows.Any(row => row["robot"] == id))
                    robot.Wrong("id", id, $"has no row in content/{table}.csv");
            Check(robot, "id", "large-" + id, MadeBy($"portraits {id}"));
        }
        foreach (var (number, tier) in Table.Rows("tiers").Index())
            foreach (string picture in (string[])[$"ai_portrait_{number}", $"ai_logo_0{number + 1}", $"tier_0{number + 1}"])
                Check(tier, "tier", picture);
        foreach (Row fight in (Row[])[.. Table.Rows("ladders"), .. Table.Rows("challenge_fights")])
        {
            Check(fight, "arena", fight["arena"], MadeBy($"portraits {fight["arena"]}"));
            if (ContentFolder.Shipped.Read($"scenes/{fight["arena"]}.xml") == null)
                fight.Wrong("arena", fight["arena"], "has no scene (content/scenes)");
        }
        foreach (Row season in Table.Rows("seasons"))
            if (!EffectBook.Of(ContentFolder.Shipped).Entries.Any(effect => effect.Name.EndsWith("_" + season["season"], StringComparison.Ordinal)))
                season.Wrong("season", season["season"], $"decorates nothing: content/effects/names.txt has no garage_arena_{season["season"]}");
        Node glows = Content.MakePart(Glows);
        foreach (Row buff in Table.Rows("buffs"))
        {
            string name = buff["buff"].ToLowerInvariant();
            Check(buff, "buff", name);
            if (buff["buff"] == nameof(eBuffs.FREE_BUFF))
                continue;           // no fight shows it

            Check(buff, "buff", name + "_deactive");
            if (glows.Search(name + "_vfx") == null)
                buff.Wrong("buff", name, $"has no glow (content/{Content.File(Glows)})");
        }
        foreach (Row text in Content.Load<DataFile>("texts/English")!.Rows)
            if (text["key"].Split('_') is ["ui", "advert", var number, "name"])
                Check(text, "key", $"advert-{number}");
        foreach (Row row in Table.Rows("prices"))
            if (row["category"] is nameof(eProductCategory.PACK_DATA) or nameof(eProductCategory.GOLD_POINTS) or nameof(eProductCategory.ENERGY)
                or nameof(eProductCategory.FREE_GOLD) or nameof(eProductCategory.FREE_ENERGY))
                Check(row, "item", row["item"]);
    }

    static string MadeBy(string command) => "make it: dotnet run -c Release --project tools/Content -- " + command;

    static void Check(Row row, string field, string picture, string advice = "draw it in content/drawings, or name another one in content/sprites.txt")
    {
        if (!Sprite.Exists(picture))
            row.Wrong(field, picture, $"has no picture ({advice})");
    }
}
