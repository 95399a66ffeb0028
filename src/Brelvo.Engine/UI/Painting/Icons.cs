using Brelvo.Engine.Assets;
using StbImageSharp;

namespace Brelvo.Engine.UI.Painting;

/// <summary>The icons of data/ui, each brought to exactly the size at which it is drawn.</summary>
static class Icons
{
    sealed record Sheet(int Cell, int Icon, string[] Names);

    static readonly Lazy<Sheet> Index = new(() => DataFile.Read<Sheet>("ui/icons.jsonc"));
    static readonly Lazy<ImageResult> Picture =
        new(() => ImageResult.FromMemory(File.ReadAllBytes(DataFile.PathOf("ui/icons.png")), ColorComponents.RedGreenBlueAlpha));
    static readonly Masks<(int Number, int Size)> Masks = new(Make);

    /// <summary>Below 0 for a wrong name: its place stays empty, and the rest of the page is there.</summary>
    public static int Number(string name)
    {
        int number = Array.IndexOf(Index.Value.Names, name);
        if (number < 0) Log.Error($"There is no icon \"{name}\" in ui/icons.jsonc.");
        return number;
    }

    public static Region Of(int number, int size) => Masks[(number, size)];

    // Each pixel is the mean of what it covers in the large picture; where that is less than a pixel, between its neighbours.
    static Region Make((int Number, int Size) key)
    {
        var (sheet, picture) = (Index.Value, Picture.Value);
        int columns = picture.Width / sheet.Cell, inset = (sheet.Cell - sheet.Icon) / 2;
        int left = key.Number % columns * sheet.Cell + inset, top = key.Number / columns * sheet.Cell + inset;
        float step = sheet.Icon / (float)key.Size, reach = MathF.Max(step, 1);
        var mask = new byte[key.Size * key.Size];
        for (int y = 0; y < key.Size; y++)
            for (int x = 0; x < key.Size; x++)
            {
                float fromX = (x + .5f) * step - reach / 2, fromY = (y + .5f) * step - reach / 2, sum = 0;
                for (int row = (int)MathF.Floor(fromY); row < fromY + reach; row++)
                    for (int column = (int)MathF.Floor(fromX); column < fromX + reach; column++)
                        sum += Covered(fromX, reach, column) * Covered(fromY, reach, row) * picture.Data[((top + row) * picture.Width + left + column) * 4 + 3];
                mask[y * key.Size + x] = (byte)(sum / (reach * reach) + .5f);
            }
        return Atlas.Shared.Add(key.Size, key.Size, mask);
    }

    static float Covered(float from, float length, int texel) => MathF.Min(from + length, texel + 1) - MathF.Max(from, texel);
}
