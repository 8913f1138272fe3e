using System.Globalization;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Footballers;

/// <summary>
/// Where footballers' looks are tried out: part by part as barcodes may bring them, or by any number. A development tool; no road leads
/// back from here.
/// </summary>
public sealed class CharaMakeScene : Component
{
    private const int Shoes = 5;

    // The lists of parts that barcodes choose from, by the type that their buttons name. No type stands for the skin.
    private static readonly (BarcodePartsData.Type Type, BarcodePartsData.Type List, string Label)[] lists =
    [
        (BarcodePartsData.Type.None, BarcodePartsData.Type.Skin, "Skin:"),
        (BarcodePartsData.Type.Hair, BarcodePartsData.Type.Hair, "Hair:"),
        (BarcodePartsData.Type.Face, BarcodePartsData.Type.Face, "Face:"),
        (BarcodePartsData.Type.Wrinkle, BarcodePartsData.Type.Wrinkle, "Wrinkle:"),
        (BarcodePartsData.Type.Eye, BarcodePartsData.Type.Eye, "Eye:"),
        (BarcodePartsData.Type.Eyebrow, BarcodePartsData.Type.Eyebrow, "Eyebrow:"),
        (BarcodePartsData.Type.Mouth, BarcodePartsData.Type.Mouth, "Mouth:"),
        (BarcodePartsData.Type.Bread, BarcodePartsData.Type.Bread, "Beard:"),
    ];

    private readonly PersonAvatarInfomation personData = new();
    private readonly UniformAvatarInfomation uniformData = new() { shoes_color_id = Shoes };
    private readonly int[] selected = new int[lists.Length];
    private BarcodePartsData[][] parts = [];
    private bool isPress, isBarcode;
    private float lastX, rotY;

    /// <summary>The types that <see cref="SetBarcodeParts"/> takes, in the order of the labels.</summary>
    public static IEnumerable<BarcodePartsData.Type> Types => lists.Select(list => list.Type);

    public required PlayerAvatarController playerObject { get; init; }

    /// <summary>Where a press begins to turn the footballer.</summary>
    public required SceneObject objArea { get; init; }

    /// <summary>One of the two is seen.</summary>
    public required SceneObject normalCamera { get; init; }
    public required SceneObject zoomCamera { get; init; }

    /// <summary>The panels of the two ways to choose.</summary>
    public required SceneObject partsNormal { get; init; }
    public required SceneObject partsBarcode { get; init; }

    public required Label[] labelBarcodeParts { get; init; }

    /// <summary>For any number: skin, hair shape and colour, face shape, wrinkle, eye, eyebrow, mouth and beard.</summary>
    public required TextField[] Fields { get; init; }

    public void OnClickChangeMode()
    {
        isBarcode = !isBarcode;
        partsBarcode.SetActiveRecursively(isBarcode);
        partsNormal.SetActiveRecursively(!isBarcode);
        if (isBarcode)
        {
            UpdateBarcodeAvatar();
            return;
        }
        for (var i = 0; i < Fields.Length; i++) Fields[i].Text = Id(i).ToString(CultureInfo.InvariantCulture);
        MakeCharactor();
    }

    public void OnClickChangeCameraButton()
    {
        var isNear = zoomCamera.ActiveSelf;
        zoomCamera.SetActiveRecursively(!isNear);
        normalCamera.SetActiveRecursively(isNear);
    }

    public void OnClickChangeHairButton()
    {
        if (isBarcode) return;
        personData.hair_shape_id++;
        Fields[1].Text = personData.hair_shape_id.ToString(CultureInfo.InvariantCulture);
        MakeCharactor();
    }

    /// <summary>Takes a number from its field; what is none changes nothing.</summary>
    public void OnInput(int field)
    {
        if (!int.TryParse(Fields[field].Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) || id == Id(field)) return;
        Id(field) = id;
        MakeCharactor();
    }

    /// <summary>Goes on or back in a list of parts, round and round.</summary>
    public void SetBarcodeParts(BarcodePartsData.Type type, bool inc)
    {
        var list = Array.FindIndex(lists, entry => entry.Type == type);
        if (list >= 0 && parts[list].Length is > 0 and var count) selected[list] = (selected[list] + (inc ? 1 : count - 1)) % count;
        UpdateBarcodeAvatar();
    }

    protected override void OnStart()
    {
        CameraUtility.setupCamera();
        parts = [.. lists.Select(entry => BarcodePartsDataManager.GetPartsList(entry.List))];
        normalCamera.SetActiveRecursively(false);
        zoomCamera.SetActiveRecursively(true);
        for (var i = 0; i < Fields.Length; i++)
        {
            var field = i;
            Fields[i].Finished = () => OnInput(field);
        }
        OnClickChangeMode();
    }

    protected override void OnFrame()
    {
        var input = World.Input;
        if (isPress && input.IsHeld && !input.IsReleased)
        {
            rotY += input.Pointer.X - lastX;
            playerObject.avatar?.LocalAngles = new(0, rotY, 0);
        }
        else isPress = input.IsPressed && TouchArea.IsUnderPointer(objArea);
        lastX = input.Pointer.X;
    }

    private ref int Id(int field)
    {
        switch (field)
        {
            case 0: return ref personData.skin_id;
            case 1: return ref personData.hair_shape_id;
            case 2: return ref personData.hair_color_id;
            case 3: return ref personData.face_shape_id;
            case 4: return ref personData.wrinkle_id;
            case 5: return ref personData.eye_id;
            case 6: return ref personData.eyebrow_id;
            case 7: return ref personData.mouth_id;
            default: return ref personData.beard_id;
        }
    }

    private void UpdateBarcodeAvatar()
    {
        var ids = parts.Select((list, i) => list.Length == 0 ? 0 : list[selected[i]].parts_id).ToArray();
        for (var i = 0; i < lists.Length; i++)
            labelBarcodeParts[i].Text = string.Create(CultureInfo.InvariantCulture, $"{lists[i].Label} {ids[i]}");
        (personData.skin_id, personData.hair_shape_id, personData.hair_color_id, personData.hair_texture_id) = (ids[0], ids[1], 0, ids[1]);
        (personData.face_shape_id, personData.wrinkle_id, personData.eye_id) = (ids[2], ids[3], ids[4]);
        (personData.eyebrow_id, personData.mouth_id, personData.beard_id) = (ids[5], ids[6], ids[7]);
        MakeCharactor();
    }

    private void MakeCharactor()
    {
        playerObject.infomation.SetInfomation(personData);
        playerObject.infomation.SetInfomation(uniformData);
        playerObject.Generate();
        playerObject.avatar?.LocalAngles = new(0, rotY, 0);
    }
}
