namespace Velda.Content.Art.Characters;

/// <summary>Somebody who is met only in stories, with some of the faces that slayers have.</summary>
sealed record SideCharacter(Character Character, params (string Name, Mood Mood)[] Faces)
{
    public IEnumerable<CharacterPicture> StoryPictures =>
    [
        Alone("ADV/Texture/Character", "", () => Studio.Paint(Character, Character.Mood, Studio.Story)),
        .. FacePictures,
    ];

    public IEnumerable<CharacterPicture> FacePictures => Faces.Select(face =>
        Alone("ADV/Texture/Character", $"_{face.Name}", () => Studio.PaintFace(Character, face.Mood, Studio.Story)));

    public CharacterPicture Alone(string folder, string suffix, Func<SkiaSharp.SKBitmap> draw) =>
        new($"{folder}/Individually/{Character.Id}{suffix}/{Character.Id}{suffix}", draw);
}
