using System.Collections;
using System.Security.Cryptography;

namespace Clankdown.Compatibility;

/// <summary>Older helpers for preferences, texts, nodes and time.</summary>
public static class UtilityNames
{
    static Tween[] TweensBelow(Node? parent) => parent == null ? [] : [.. parent.All<TweenAlpha>(), .. parent.All<TweenScale>(), .. parent.All<TweenPosition>()];

    extension(Strings)
    {
        /// <summary>The member of exactly this name (or number, or several names joined by ","), else the default.</summary>
        public static T ParseEnum<T>(T defaultValue, string? text) where T : struct, Enum => Enum.TryParse(text?.Trim(), out T value) ? value : defaultValue;
    }

    extension(Utility)
    {
        /// <summary>AES-CBC padded with zeros: the same text always gives the same cipher text.</summary>
        public static string Encrypt_Aes(string plainText, byte[] key, byte[] iv)
        {
            using Aes aes = Aes.Create();
            aes.Key = key;
            return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), iv, PaddingMode.Zeros));
        }

        public static string Decrypt_Aes(string cipherText, byte[] key, byte[] iv)
        {
            using Aes aes = Aes.Create();
            aes.Key = key;
            return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(cipherText), iv, PaddingMode.Zeros)).Replace("\0", "");
        }

        public static string Obscured_ByteArrayToString(byte[] bytes) => Utility.ByteArrayToString(bytes);
        public static string Obscured_IntArrayToStringCommaSeparated(IEnumerable<int> values) => Utility.IntArrayToStringCommaSeparated(values);
        public static int[] Obscured_StringCommaSeparatedToIntArray(string text) => Utility.StringCommaSeparatedToIntArray(text);
        public static void DEBUG_LOG(object? value, string colour = "#FFFFFF") => Log.Debug($"<color={colour}>{value}</color>");
        public static bool HasKey(string key) => Prefs.Has(key);
        public static void DeleteKey(string key) => Prefs.Delete(key);
        public static void DeleteAllKeys() => Prefs.DeleteAllBut([]);
        public static void SavePlayerPrefs() { }
        public static void SetStringPlayerPrefs(string key, string value) => Prefs.Set(key, value);
        public static string GetStringPlayerPrefs(string key, string defaultValue = "") => Prefs.GetText(key, defaultValue);
        public static void SetIntPlayerPrefs(string key, int value) => Prefs.Set(key, value);
        public static int GetIntPlayerPrefs(string key, int defaultValue = 0) => Prefs.GetInt(key, defaultValue);
        public static void SetFloatPlayerPrefs(string key, float value) => Prefs.Set(key, value);
        public static float GetFloatPlayerPrefs(string key, float defaultValue = 0) => Prefs.GetFloat(key, defaultValue);
        public static void SetBoolPlayerPrefs(string key, bool value) => Prefs.Set(key, value);
        public static bool GetBoolPlayerPrefs(string key, bool defaultValue = false) => Prefs.GetBool(key, defaultValue);

        public static string GetAPKVersion() => typeof(Utility).Assembly.GetName().Version!.ToString(3);
        public static string GetStringFromBool(bool flag) => flag ? "YES" : "NO";
        public static bool GetBoolFromString(string text) => text == "YES";
        public static int GetIntFromString(string? text) => text == null ? 0 : int.Parse(text, CultureInfo.InvariantCulture);
        public static float GetFloatFromString(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
        public static float ConvertToFloat(string? text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : 0;
        public static BitArray StringToBitArray(string text) => new([.. text.Select(sign => sign == '1')]);
        public static byte[] StringToByteArray(string text) => Convert.FromBase64String(text);

        /// <summary>The decoded bytes, made as long as asked.</summary>
        public static byte[] Obscured_StringToByteArray(string text, int length = 0)
        {
            byte[] bytes = Utility.StringToByteArray(text);
            Array.Resize(ref bytes, length > 0 ? length : bytes.Length);
            return bytes;
        }

        /// <summary>"255,204,0;…": the part before the semicolon, as red, green and blue bytes.</summary>
        public static Vector4 GetColorFromString(string text) =>
            Array.ConvertAll(text.Split(';')[0].Split(','), part => byte.Parse(part, CultureInfo.InvariantCulture) / 255f) is [var red, var green, var blue, ..] ? new(red, green, blue, 1) : Vector4.One;

        /// <summary>The first node of exactly this name: the parent itself, then depth first.</summary>
        public static Node? FindTransform(Node? parent, string name) => parent?.Search(name);
        public static Node? FindTransformRec(Node node, string name) => node.Search(name);

        /// <summary>"Root/Child/Node", from the root on.</summary>
        public static string GetCompleteBoneNameInHierarchy(Node root, Node node) =>
            node == root || node.Parent == null ? node.Name : $"{Utility.GetCompleteBoneNameInHierarchy(root, node.Parent)}/{node.Name}";

        /// <summary>Puts a node and all active ones below it on a layer.</summary>
        public static void ChangeLayer(Node parent, string layer)
        {
            parent.Layer = layer;
            foreach (Node child in parent.Children)
                if (child.On)
                    Utility.ChangeLayer(child, layer);
        }

        public static void ResetTweenToBeginning(Node? parent, bool enable)
        {
            foreach (Tween tween in TweensBelow(parent))
                tween.Reset();
            Utility.TweenSetEnable(parent, enable);
        }

        /// <summary>Lets all that fades, grows or moves below a node go on, or stops it.</summary>
        public static void TweenSetEnable(Node? parent, bool enable)
        {
            foreach (Tween tween in TweensBelow(parent))
                tween.Enabled = enable;
        }

        /// <summary>Turns a point about another on the ground.</summary>
        public static Vector3 RotateZ(Vector3 point, Vector3 centre, float angle) => Vector3.Transform(point, Matrix4x4.CreateRotationY(angle, centre));
        public static void RotateZ(ref Vector3 point, Vector3 centre, float angle) => point = Utility.RotateZ(point, centre, angle);

        /// <summary>The rectangle of the screen that a body covers.</summary>
        public static void GetScreenBounds(Camera camera, MeshFilter body, out Vector2 minimum, out Vector2 maximum)
        {
            Vector3[] corners = new Vector3[8];
            Utility.GetBoundingBoxCorners(body.Least, body.Most, corners);
            Vector2[] seen = Array.ConvertAll(corners, corner => camera.ToScreen(Vector3.Transform(corner, body.Node.Matrix)).AsVector4().AsVector2());
            (minimum, maximum) = (seen.Aggregate(Vector2.Min), seen.Aggregate(Vector2.Max));
        }

        /// <summary>Near side first. From the top of that the far side goes round its edge.</summary>
        public static void GetBoundingBoxCorners(Vector3 minimum, Vector3 maximum, Vector3[] corners)
        {
            (corners[0], corners[1]) = (minimum, minimum with { X = maximum.X });
            (corners[2], corners[3]) = (minimum with { Y = maximum.Y }, maximum with { Z = minimum.Z });
            (corners[4], corners[5]) = (maximum, maximum with { X = minimum.X });
            (corners[6], corners[7]) = (maximum with { Y = minimum.Y }, minimum with { Z = maximum.Z });
        }
    }

    extension(Clock)
    {
        public static long GetCurrentTicks() => Clock.Wall.GetLocalNow().Ticks;
        public static void SaveTicks(string key) => Prefs.Set($"{key}ticks", $"{Clock.GetCurrentTicks()}");
        public static long GetSavedTicks(string key) => Util.ConvertStringToLong(Prefs.GetText($"{key}ticks"), 0);
    }
}

/// <summary>Older helpers; others are in <see cref="UtilityNames"/>.</summary>
public static class Utility
{
    /// <summary>Whether the text is a member's name; case and surrounding spaces do not matter, numbers never match.</summary>
    public static bool CanParseEnum<T>(string? text) where T : struct => ParseEnum<T>(text) != null;

    public static T? ParseEnum<T>(string? text) where T : struct =>
        typeof(T).IsEnum ? Strings.FindMember<T>(text) : throw new ArgumentException("Generic Type 'T' must be an Enum");

    /// <summary>The lines of a file in content/data; null if it is missing.</summary>
    public static string[]? GetFileData(string path) => GetFile(path)?.Split('\n');

    /// <summary>The text of a file in content/data; null if it is missing. Its ending does not matter.</summary>
    public static string? GetFile(string path) => Util.ReadFileFromResourceFolder("data/" + path);

    /// <summary>The lines of a text that ships with the game and is never replaced by a download.</summary>
    public static string[]? GetLocalFileData(string path, bool encrypted = false)
    {
        string? text = GetFile(path);
        if (string.IsNullOrEmpty(text))
            return null;
        if (encrypted)
            text = CryptoUtil.DecryptData(text);
        return text?.Split('\n');
    }

    public static float ChooseRandomValBetwRange(Vector2 range) => range.X + (range.Y - range.X) * App.Current.Random.Unit();

    public static string getTimeMinAndSec(float seconds) => Strings.MinutesAndSeconds(seconds);
    public static string getTimeMin(float seconds) => getTimeMinAndSec(seconds)[..2];
    public static string getTimeSec(float seconds) => getTimeMinAndSec(seconds)[3..];

    public static string BitArrayToString(BitArray bits) =>
        string.Create(bits.Length, bits, static (text, bits) =>
        {
            for (int i = 0; i < text.Length; i++)
                text[i] = bits[i] ? '1' : '0';
        });

    public static string ByteArrayToString(byte[] bytes) => Convert.ToBase64String(bytes);
    public static string IntArrayToStringCommaSeparated(IEnumerable<int> values) => string.Join(",", values);
    public static int[] StringCommaSeparatedToIntArray(string text) =>
        text.Length == 0 ? [] : [.. text.Split(',').Select(part => int.Parse(part.Trim(), CultureInfo.InvariantCulture))];

    /// <summary>Does nothing: a clip moves only a robot's pelvis.</summary>
    public static void ClearPositionCurveRecursively(Node node, string path, Clip clip) { }
}
