namespace Brelvo.Engine.Drawing;

/// <summary>How a surface looks.</summary>
public class Material;
