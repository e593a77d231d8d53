namespace Quarnel;

public static partial class Kit
{
    /// <summary>A unit on a pedestal under a lamp, turned to the player. It belongs before a <see cref="Backdrop"/>.</summary>
    /// <param name="model">Is shown with the unit's id.</param>
    /// <param name="isVehicle">Its pedestal takes the whole width.</param>
    public static Piece ModelStage(out UnitRenderTextureView model, float width = 660f, float height = 880f, bool isVehicle = false)
    {
        // Weapons and shields reach beyond the pedestal.
        var picture = Model(out model, ModelFraming.Whole, Math.Max(width * 1.25f, height * 0.9f), height);
        var (feet, across) = (height * UnitRenderTextureView.FloorShare, isVehicle ? width : Math.Min(width * 0.94f, height * 0.72f));
        return Layers(
            Picture("kit_cone").Size(across, height).At(Pin.Bottom, 0f, feet),
            Picture("kit_pedestal").Size(across, across * (isVehicle ? 0.2f : 0.25f)).On(Pin.Bottom, 0f, feet),
            picture.At(Pin.Bottom)).Size(width, height);
    }

    /// <summary>A unit alone, on whatever lies behind it.</summary>
    public static Piece Model(out UnitRenderTextureView model, ModelFraming framing, float width, float height)
    {
        var picture = Child<UnitRenderTextureView>().Size(width, height).Named("Model");
        model = picture.Object.Get<UnitRenderTextureView>()!;
        model.Framing = framing;
        return picture;
    }

    /// <summary>Any model by its name, playing a clip: for those who are no unit of the player's.</summary>
    public static Piece Figure(Portrait portrait) => Empty().With(new RawImage { IsPointerTarget = false }).With(portrait);

    /// <summary>A face on its small ground. The picture is set later.</summary>
    public static Piece Face(out Image portrait, float size = 48f)
        => Layers(Picture("kit_backing_small"), Icon(size - 2f).As(out portrait).At(Pin.Bottom)).Size(size);
}
