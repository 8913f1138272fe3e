namespace Zel.PlayerAvatar;

/// <summary>The layers of a face, lowest first, with the names of their textures.</summary>
public enum FacePart
{
    [NameFormat("FaceBase/face_base_{0:d3}")] Base,
    [NameFormat("FaceWrinkle/face_wrinkle_{0:d3}")] Wrinkle,
    [NameFormat("FaceEye/face_eye_{0:d3}")] Eye,
    [NameFormat("FaceEyebrow/face_eyebrow_{0:d3}")] Eyebrow,
    [NameFormat("FaceMouth/face_mouth_{0:d3}")] Mouth,
    [NameFormat("FaceBeard/face_beard_{0:d3}")] Beard,
    Kind
}
