/*
 * Shows a grade by rewriting the sprite names of the images it holds. The overloads for one enum
 * derive the other through ItemHelper, and the private overload picks the scale that suits the
 * frame type and turns both values into numbers. Initialize with two numbers then has Swap
 * exchange the sprites.
 */
namespace View;

/// <summary>Shows a grade by swapping sprites whose names differ only in the digit after "grade_".</summary>
[Element]
public sealed class CommonFrameGradeView(
    CommonFrameGradeView.FrameGradeType frameGradeType, Image[]? gradeImages, Image[]? gradeLineImages = null) : Component
{
    private const string GradeTypeKey = "grade_";

    private readonly FrameGradeType _frameGradeType = frameGradeType;
    private readonly Image[]? _gradeLineImages = gradeLineImages;
    private Image[]? _gradeImages = gradeImages;

    public enum FrameGradeType
    {
        /// <summary>There are sprites for three grades.</summary>
        Grade_1,

        /// <summary>There are sprites for six.</summary>
        Grade_2,
    }

    public void SetGradeImages(Image[] images) => _gradeImages = images;

    /// <summary>Both count from 1. Lines always come in three grades.</summary>
    public void Initialize(int grade, int gradeLine)
    {
        // Without frame images the lines are left alone too.
        if (_gradeImages == null)
            return;

        Swap(_gradeImages, grade);
        Swap(_gradeLineImages ?? [], gradeLine);
    }

    public void Initialize(GradeType grade)
    {
        // None leaves the sprites of the last grade in place.
        if (grade != GradeType.None)
            Initialize(grade, ItemHelper.GetGradeType(grade));
    }

    public void Initialize(GradeType2 grade)
    {
        if (grade != GradeType2.None)
            Initialize(ItemHelper.GetGradeType(grade), grade);
    }

    /// <summary>
    /// The cast goes by number, so the values of both enums must stay aligned.
    /// </summary>
    public void Initialize(UpgradeChipGrade grade) => Initialize((GradeType2)grade);

    private static void Swap(Image[] images, int number)
    {
        foreach (var image in images)
        {
            // For "kit_slot_grade_2" and 5, the marker starts at 9, the text from 16 on is empty,
            // and the result is "kit_slot_grade_5". Just one character after the marker is
            // replaced. Images without a sprite or marker are passed over.
            if (image.Sprite?.Name is { } name && name.IndexOf(GradeTypeKey, StringComparison.Ordinal) is >= 0 and var at)
                image.SetSprite($"{name[..at]}{GradeTypeKey}{number}{name[(at + GradeTypeKey.Length + 1)..]}");
        }
    }

    /// <summary>
    /// The frame type decides only the frame's number; the line's number comes from the scale of
    /// three either way. An enum value of 1 becomes sprite number 2.
    /// </summary>
    private void Initialize(GradeType ofThree, GradeType2 ofSix)
        => Initialize((_frameGradeType == FrameGradeType.Grade_1 ? (int)ofThree : (int)ofSix) + 1, (int)ofThree + 1);
}
